/*
 * Collects a repair request: its kind, the broken items, the place, photos, a description and
 * contact data. OrderRequestPage loads the tags on mount because tagClass is set, and this page
 * splits them into kinds and the items of a kind. What is chosen lives in the model's state, where
 * rules checks it and from which write builds the order.
 */
import { List } from 'antd-mobile'
import { PickerRow, type Check } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { InputRow, template, toast, Validators } from '@/corekit'
import type { Catalogue } from '@/services/park'
import { OrderRequestPage } from './OrderRequestPage'
import type { RequestForm } from './requestForms.model'

/**
 * Keeps the order in which the items were chosen. No items give an empty text, which is what the
 * required rule is then handed.
 */
const namesOf = ({ repairItems = [] }: RequestForm) => repairItems.map(({ TagName }) => TagName).join(', ')

/** Something is broken, and the property management should see to it. */
class RepairPage extends OrderRequestPage {
  override headerContent = '物业报修'
  override readonly code = 'WYBX'
  override readonly tagClass = 'SERVICE/baoxwp'
  override readonly ownTitle = '我的报修'
  override readonly ownEvent = TrackingEvents.myRepairApplicationView
  override readonly browseEvent = TrackingEvents.repairBrowse
  override sentEvent = TrackingEvents.submitRepairApplication

  override rules(): Check[] {
    const { typeTag, address, description } = this.props.state
    return [
      [typeTag?.TagName, '报修类型', Validators.required],
      [namesOf(this.props.state), '报修物品', Validators.required],
      [address, '报修地址', Validators.required],
      [description, '问题描述', Validators.required],
      ...this.contactRules('邮箱'),
    ]
  }

  /**
   * With kind 水电 and items 灯 and 水龙头, the subject ends in "水电 灯, 水龙头". FormXML repeats kind, items
   * and address as JSON under their Chinese labels.
   */
  override write(form: RequestForm, { CatalogName }: Catalogue) {
    const { typeTag, address = '', description } = form
    const type = typeTag?.TagName ?? ''
    const items = namesOf(form)
    return {
      Subject: `[${CatalogName}] ${type} ${items}`,
      Description: description,
      FormXML: JSON.stringify({ 报修类型: type, 报修物品: items, 报修地址: address }),
    }
  }

  /** What can be repaired depends on the kind of repair. */
  private mayChooseItems() {
    // Without a kind there is nothing to filter the items by, so the person gets a hint,
    // openChoice isn't called and the row's onOpen answers false.
    if (!this.props.state.typeTag) {
      toast.fail('请先选择报修类型', 1)
      return false
    }
    this.openChoice()
    return true
  }

  override renderBody() {
    // Tags form two levels: one without ParentID is a kind, and one whose ParentID equals the
    // chosen kind's ID is an item of it. The item filter tests ParentID first because, with no
    // kind chosen, undefined would equal undefined and the kinds would appear as items. Choosing a
    // kind empties repairItems, since they belong to the kind before.
    const { tags, typeTag, repairItems } = this.props.state
    return (
      <>
        <List mode="card" header="基本信息">
          <PickerRow
            label="报修类型"
            placeholder="请选择报修类型(必选)"
            options={tags?.filter(({ ParentID }) => !ParentID)}
            value={typeTag}
            onOpen={() => this.openChoice()}
            onChange={typeTag => this.change({ typeTag, repairItems: [] })}
          />
          <PickerRow
            isMultiselect
            required={false}
            label="报修物品"
            placeholder="请选择报修物品(必选)"
            options={tags?.filter(({ ParentID }) => ParentID && ParentID === typeTag?.ID)}
            value={repairItems}
            onOpen={() => this.mayChooseItems()}
            onChange={repairItems => this.change({ repairItems })}
          />
          <InputRow label="报修地址" placeholder="请输入报修地址(必填)" {...this.field('address')} />
          {this.renderPhotos('报修图片')}
        </List>
        {this.renderDescription('问题描述', '请输入问题描述(必填)')}
        {this.renderContact()}
      </>
    )
  }
}

export default template(RepairPage, 'repair')
