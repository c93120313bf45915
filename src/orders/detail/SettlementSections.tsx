/*
 * Shows how an order's price came about in up to three cards, filled from one settlementOf call.
 * The cards for periods and services are limited to room types, and the services card also needs
 * at least one service. The deduction card depends on deduction alone, whatever the resource type.
 */
import { List } from 'antd-mobile'
import { PriceTable } from '@/components/priceTable/PriceTable'
import { isRoomType } from '@/components/resource/kinds'
import { Row } from '@/corekit'
import type { ResourceOrder } from '@/services/resource'
import { money, settlementOf } from './settlement'

/** How the price of an order came about. */
export function SettlementSections({ order }: { order: ResourceOrder }) {
  // deduction is undefined unless the order has a points line. Otherwise its last row is the
  // total, so its four rows split into three ordinary ones by slice(0, -1) and the total by
  // at(-1).
  const { segments, services, serviceTotal, deduction } = settlementOf(order)
  return (
    <>
      {isRoomType(order.ResourceType) && (
        <List mode="card" header="结算详情">
          <Row className="order-table">
            <PriceTable
              heads={['时段', '总价']}
              rows={segments.map(({ BindTableValue = '', TotalPrice }) => [BindTableValue, money(TotalPrice)])}
            />
          </Row>
        </List>
      )}
      {isRoomType(order.ResourceType) && services.length > 0 && (
        <List mode="card" header="可选服务结算">
          <Row className="order-table">
            <PriceTable
              heads={['名称', '数量', '总价']}
              rows={services.map(({ BindTableValue = '', Quantity = 0, TotalPrice }) => {
                // The cells follow the order of heads; the total row keeps an empty middle cell so
                // that its sum stands under the prices.
                return [BindTableValue, Quantity, money(TotalPrice)]
              })}
              total={['合计总额', '', money(serviceTotal)]}
            />
          </Row>
        </List>
      )}
      {deduction && (
        <List mode="card" header="订单总额">
          <Row className="order-table">
            <PriceTable rows={deduction.slice(0, -1)} total={deduction.at(-1)} />
          </Row>
        </List>
      )}
    </>
  )
}
