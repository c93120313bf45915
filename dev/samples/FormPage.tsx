/*
 * Draws a repair request form on the shared request frame, with a filter drawer below it. The rows
 * take their props from this.field, and their values come back through this.props.state, where the
 * rules and the contact section read them. The drawer's open flag, search text and choice stay in
 * component state, apart from the request. Sending calls no server: it hands a fixed number to the
 * callback.
 */
import { List } from 'antd-mobile'
import { Attach, AttachView, Upload } from '@/components/attach'
import { ContactInfoForm, FilterSidebar, PickerRow, RequestFormPage, type Check, type Contact } from '@/components/form'
import { previewPath } from '@/components/preview/previewPath'
import { app, Row, template, TextAreaRow, Validators } from '@/corekit'
import type { Tag } from '@/services/tag'

interface SampleRequest extends Contact {
  kind?: Tag
  items?: Tag[]
  description?: string
  isEdit?: boolean
}

const model = app.model({ namespace: 'sampleRequest', state: {} as SampleRequest })

/**
 * Ties the namespace to the model's type, so the key has to equal the namespace string above.
 */
declare module '@/corekit' {
  interface Models {
    sampleRequest: typeof model
  }
}

/**
 * IDs start at 1 and positions at 0, so 门窗 has ID 2 but stands at TAGS[1].
 */
const TAGS: Tag[] = ['水电', '门窗', '空调与新风系统（含机房专用空调）'].map((TagName, i) => ({ ID: i + 1, TagName }))

/** A form on the shared frame, with documents, and a filter drawer. */
class FormPage extends RequestFormPage<'sampleRequest'> {
  override headerContent = '示例申请'
  /**
   * chosen is a position in TAGS. 0 shows 水电; a reset sets -1, where TAGS[-1] is undefined and the
   * optional chaining leaves the titles empty.
   */
  override state = { isFilterOpen: false, searchKey: '', chosen: 0 }

  override rules(): Check[] {
    // The model starts as an empty object, so without the default items[0] would throw before the
    // first choice. Looking at the first item is enough to tell whether something was picked.
    const { kind, items = [], description, contactName, contactMobile, contactEmail } = this.props.state
    return [
      [kind?.TagName, '报修类型', Validators.required],
      [items[0]?.TagName, '报修物品', Validators.required],
      [description, '问题描述', Validators.required],
      [contactName, '联系人姓名', Validators.required],
      [contactMobile, '手机号码', Validators.required, Validators.cellphone],
      [contactEmail, '邮箱', Validators.required, Validators.email],
    ]
  }

  override async send(callback: (id: number) => void) {
    callback(7)
  }

  override renderBody() {
    const { isFilterOpen, searchKey, chosen } = this.state
    return (
      <>
        <List mode="card" header="基本信息">
          <PickerRow label="报修类型" placeholder="请选择报修类型(必选)" options={TAGS} {...this.field('kind')} />
          <PickerRow
            isMultiselect
            required={false}
            label="报修物品"
            placeholder="请选择报修物品(必选)"
            options={TAGS}
            {...this.field('items')}
          />
        </List>
        <List mode="card" header="问题描述">
          <TextAreaRow placeholder="请输入问题描述(必填)" maxLength={300} {...this.field('description')} />
        </List>
        <Attach tableName="KXFlowState" customType={1}>
          <List mode="card">
            <Row label="附件" extra={<Upload />} />
            <AttachView openfileurl={(_, file) => this.goTo(previewPath(file))} />
          </List>
        </Attach>
        <ContactInfoForm state={this.props.state} onChange={data => this.change(data)} />
        <List mode="card">
          <Row label="筛选" extra={TAGS[chosen]?.TagName} onClick={() => this.setState({ isFilterOpen: true })} />
        </List>
        <FilterSidebar
          open={isFilterOpen}
          onClose={() => this.setState({ isFilterOpen: false })}
          searchKey={searchKey}
          onChange={searchKey => this.setState({ searchKey })}
          typeTitle="服务类型"
          rightTitle={TAGS[chosen]?.TagName}
          tags={TAGS}
          selectedTagID={chosen}
          tagOnChange={({ i }) => this.setState({ chosen: i })}
          resetSearch={() => this.setState({ searchKey: '', chosen: -1 })}
          sureSearch={() => this.setState({ isFilterOpen: false })}
        />
      </>
    )
  }
}

export default template(FormPage, 'sampleRequest')
