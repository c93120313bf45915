/*
 * Serves two request pages, complaints and demands, from one abstract form. What differs between
 * them sits in a record of titles, codes and events; pageOf turns such a record into a class, and
 * template binds each class to its own model. The rules, the labels and the written order all
 * derive their wording from the record's noun.
 */
import { List } from 'antd-mobile'
import { PickerRow, type Check } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { template, Validators } from '@/corekit'
import type { Catalogue } from '@/services/park'
import { OrderRequestPage } from './OrderRequestPage'
import type { RequestForm } from './requestForms.model'

const COMPLAINT = {
  title: '物业投诉',
  code: 'WYTS',
  tagClass: 'SERVICE/touslx',
  noun: '投诉',
  own: '我的投诉',
  browse: TrackingEvents.complainBrowse,
  sent: TrackingEvents.submitComplainApplication,
}
/**
 * Typed by COMPLAINT, so a field added there must be filled in here too before the code compiles.
 */
const DEMAND: typeof COMPLAINT = {
  title: '需求提报',
  code: 'XQTB',
  tagClass: 'SERVICE/xuqlx',
  noun: '需求',
  own: '我的提报',
  browse: TrackingEvents.needApplicationBrowse,
  sent: TrackingEvents.submitNeedApplication,
}

/** A request with a kind, a text and pictures: a complaint, or what a company needs. */
abstract class TypedRequestPage extends OrderRequestPage {
  abstract readonly kind: typeof COMPLAINT
  /**
   * A function and not a text, because kind is a field of the subclass and is set after the fields
   * of this class. Reading this.kind.title directly here would meet undefined.
   */
  override headerContent = () => this.kind.title
  override sentText = '提交成功,请至个人中心关注审核状态'
  override sentSeconds = 2

  override rules(): Check[] {
    const { typeTag, description } = this.props.state
    return [
      [typeTag?.TagName, `${this.kind.noun}类型`, Validators.required],
      [description, `${this.kind.noun}描述`, Validators.required],
      ...this.contactRules(),
    ]
  }

  /**
   * The noun makes the key: for a complaint FormXML is JSON with 投诉类型, for a demand with 需求类型.
   * Renaming a noun therefore changes the stored data as well as the labels.
   */
  override write({ typeTag, description }: RequestForm, { CatalogName }: Catalogue) {
    const type = typeTag?.TagName ?? ''
    return {
      Subject: `[${CatalogName}] ${type}`,
      Description: description,
      FormXML: JSON.stringify({ [`${this.kind.noun}类型`]: type }),
    }
  }

  /**
   * The tags are offered as loaded, without the split into levels that the repair form makes.
   */
  override renderBody() {
    const { tags, typeTag } = this.props.state
    const { noun } = this.kind
    return (
      <>
        <List mode="card" header="基本信息">
          <PickerRow
            label={`${noun}类型`}
            placeholder={`请选择${noun}类型(必选)`}
            options={tags}
            value={typeTag}
            onOpen={() => this.openChoice()}
            onChange={typeTag => this.change({ typeTag })}
          />
          {this.renderPhotos(`${noun}图片`)}
        </List>
        {this.renderDescription(`${noun}描述`, `请输入${noun}描述(必填)`)}
        {this.renderContact()}
      </>
    )
  }
}

/**
 * Each call makes a class of its own, so the two pages share the code above but no fields. The
 * fields copied from kind are those which OrderRequestPage reads by name.
 */
const pageOf = (kind: typeof COMPLAINT) =>
  class extends TypedRequestPage {
    override readonly kind = kind
    override readonly code = kind.code
    override readonly tagClass = kind.tagClass
    override readonly ownTitle = kind.own
    override readonly browseEvent = kind.browse
    override sentEvent = kind.sent
  }

/**
 * The route table picks this page and the next out of the module by their export names, so a
 * renamed export has to be renamed there too.
 */
export const ComplainPage = template(pageOf(COMPLAINT), 'complain')
export const NeedPage = template(pageOf(DEMAND), 'need')
