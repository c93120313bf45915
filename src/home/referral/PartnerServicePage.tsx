/*
 * Draws a fixed application from the constants below: progress on top, then company data, pictures
 * and a description. Nothing is loaded and no state is kept, so every visit shows the same
 * content. The body and the footer are rendered separately by the base class's hooks.
 */
import { List, Steps } from 'antd-mobile'
import logo from '@/assets/pictures/logo-mark.svg'
import park from '@/assets/pictures/park.svg'
import group from '@/assets/pictures/tile-group.svg'
import { Icon } from '@/components/icon/Icon'
import { Button, InputRow, template, TextAreaRow, ViewComponent } from '@/corekit'
import './referral.css'

/**
 * Pairs of label and value, one disabled row each. The label is also the React key, so it must
 * stay unique. With "as const" each pair is a tuple, which lets the destructuring in renderBody
 * know both parts.
 */
const COMPANY = [
  ['公司名称', '青屿云服科技有限公司'],
  ['公司简称', '青屿云服'],
  ['服务类别', '云计算与信息化'],
] as const

const DESCRIPTION = '为园区企业提供云主机、数据备份与网络安全服务，并安排专人上门协助迁移。'

/** A sample of a partner's application and how far it has come. It only shows: nothing is sent from here. */
class PartnerServicePage extends ViewComponent.Base {
  override headerContent = '第三方服务'

  /**
   * Steps counts from zero: current={1} marks the second step, 审批处理, as the one in progress and
   * the first as finished.
   */
  override renderBody() {
    return (
      <>
        <Steps current={1}>
          <Steps.Step icon={<Icon name="myicon4" />} title="提交申请" description="2026-03-18 10:24" />
          <Steps.Step icon={<Icon name="oc-handle" />} title="审批处理" />
          <Steps.Step icon={<Icon name="yiwancheng" />} title="成功入驻" />
        </Steps>
        <List mode="card" header="基本信息">
          {COMPANY.map(([label, value]) => (
            <InputRow key={label} label={label} value={value} disabled />
          ))}
        </List>
        <List mode="card" header="公司标识">
          <div className="referral-pictures">
            <img src={logo} alt="" height={79} />
            <img src={group} alt="" height={79} />
          </div>
        </List>
        <List mode="card" header="公司资质">
          <div className="referral-pictures">
            <img src={park} alt="" height={79} />
          </div>
        </List>
        <List mode="card" header="服务描述">
          <TextAreaRow label="描述内容" grows value={DESCRIPTION} typing={false} />
        </List>
      </>
    )
  }

  override renderFooter() {
    return (
      <div className="referral-foot">
        <Button block color="primary" size="large">
          撤销申请
        </Button>
      </div>
    )
  }
}

export default template(PartnerServicePage)
