import { askHost } from './bridge'

export const PayWay = { alipay: 1, wechat: 2, integral: 4 } as const
export type PayWay = (typeof PayWay)[keyof typeof PayWay]

/** What every pay record holds; the host gets all of its fields. */
export interface PayRecord {
  /** The order's id. */
  BindTableID: string
  TotalAmount: number
  Subject: string
}

export interface Payment {
  id: string
  payWay: PayWay
}

/**
 * Opens the payment of that name, whatever the record's `TradeChannel` says. Resolves when the host reports the payment
 * done; rejects with {`id`} when it failed, was cancelled or can't be made here.
 */
const pay = (name: 'aliPay' | 'wechatPay') => (record: PayRecord, payType: number, payWay: PayWay) => {
  const id = record.BindTableID
  return new Promise<Payment>((resolve, reject) => {
    askHost(name, { ...record, payType }, { needsHost: true }).then(
      () => resolve({ id, payWay }),
      () => reject({ id }),
    )
  })
}

export const aliPay = pay('aliPay')
export const wechatPay = pay('wechatPay')
