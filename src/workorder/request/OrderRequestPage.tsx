import { List } from 'antd-mobile'
import { ImageUpload } from '@/components/attach'
import { ContactInfoForm, RequestFormPage, type Check } from '@/components/form'
import { isAuth, Row, setEventWithLabel, TextAreaRow, Validators, type Id, type TrackingEvent } from '@/corekit'
import type { Catalogue } from '@/services/park'
import type { WorkOrder } from '@/services/workOrder'
import './requestForms.model'
import type { RequestForm } from './requestForms.model'

const MOST_CHARACTERS = 300

/** A plain form that files an order of a catalogue: contact data filled in, its rows, and what goes out. */
export abstract class OrderRequestPage extends RequestFormPage<
  'repair' | 'complain' | 'need' | 'parking' | 'viewRoom' | 'consultAsk'
> {
  abstract readonly code: string
  abstract readonly browseEvent: TrackingEvent
  /** Dictionary of the kinds of request. */
  readonly tagClass?: string
  /** Leads to the person's own requests of this kind. */
  readonly ownTitle?: string
  readonly ownEvent?: TrackingEvent
  /** Whether it was asked whom the park may ask. */
  private isIntroduced = false

  /** What this form adds to the contact data. */
  abstract write(form: RequestForm, catalogue: Catalogue): Partial<WorkOrder>

  override componentDidMount() {
    this.introduce()
    if (this.tagClass) this.dispatch({ type: 'getTags', tagClass: this.tagClass })
    setEventWithLabel(this.browseEvent)
  }

  /** Whoever signs in above the form is as well known as somebody who was signed in before. */
  override refresh() {
    if (!this.isIntroduced) this.introduce()
  }

  private introduce() {
    this.isIntroduced = isAuth()
    this.dispatch({ type: 'getContact' })
  }

  /** A form can be filled in whatever couldn't be read. */
  override hasContent() {
    return true
  }

  override ownRequests() {
    return { path: `apply/0/0?code=${this.code}`, title: this.ownTitle }
  }

  override goTo(path: string, state?: unknown) {
    if (this.ownEvent && path.startsWith('apply/')) setEventWithLabel(this.ownEvent)
    super.goTo(path, state)
  }

  override send(callback: (id: Id) => void) {
    const form = this.props.state
    const { contactName, contactMobile, contactEmail, companyName } = form
    const write = (catalogue: Catalogue): Partial<WorkOrder> => ({
      CatalogueName: catalogue.CatalogName,
      CatalogueID: catalogue.ID,
      ContactPerson: contactName ?? '',
      ContactMobile: contactMobile ?? '',
      contactEmail: contactEmail ?? '',
      CustomerName: companyName ?? '',
      ...this.write(form, catalogue),
    })
    return this.dispatch({ type: 'submitRequest', code: this.code, write, callback })
  }

  protected contactRules(mail = '邮箱地址'): Check[] {
    const { contactName, contactMobile, contactEmail } = this.props.state
    return [
      [contactName, '联系人姓名', Validators.required],
      [contactMobile, '手机号码', Validators.required, Validators.cellphone],
      [contactEmail, mail, Validators.required, Validators.email],
    ]
  }

  protected renderPhotos(label: string) {
    return (
      <Row label={label} top>
        <ImageUpload tableName="KXServiceOrder" customType={0} fileSuccess={() => this.change({})} />
      </Row>
    )
  }

  protected renderDescription(header: string, placeholder: string) {
    return (
      <List mode="card" header={header}>
        <TextAreaRow placeholder={placeholder} rows={4} maxLength={MOST_CHARACTERS} {...this.field('description')} />
      </List>
    )
  }

  protected renderContact(header?: string) {
    return <ContactInfoForm header={header} state={this.props.state} onChange={contact => this.change(contact)} />
  }
}
