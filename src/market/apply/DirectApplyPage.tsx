/*
 * Common base of the short application forms. A subclass supplies the code, the row for the
 * service type and the sending; this class adds the description, the contact rows and the checks.
 * The rows write into the model's state, and the checks read from it.
 */
import { List } from 'antd-mobile'
import type { ReactNode } from 'react'
import { ContactInfoForm, RequestFormPage, type Check } from '@/components/form'
import { TextAreaRow, Validators } from '@/corekit'

const { required, cellphone, email } = Validators
/**
 * Limits typing in the text area; the rules do not check the length.
 */
const MOST_CHARACTERS = 300

/** An application in a few rows, for a service of an institution or for one of its products. */
export abstract class DirectApplyPage extends RequestFormPage<'marketApply' | 'productApply'> {
  override headerContent = '服务申请'
  /** Of the catalogue that takes such applications. */
  abstract readonly code: string

  /**
   * Fills the first card. Its row has to set `tag`, or the check on 服务类型 has no value to look at.
   */
  abstract renderType(): ReactNode

  override ownRequests() {
    // With the code FWJS this gives `apply/0/0/?code=FWJS`.
    return { path: `apply/0/0/?code=${this.code}` }
  }

  override rules(): Check[] {
    const { tag, description, contactName, contactMobile, contactEmail, companyName } = this.props.state
    return [
      [tag?.TagName, '服务类型', required],
      [description, '服务描述', required],
      [contactName, '姓名', required],
      [contactMobile, '手机号码', required, cellphone],
      [contactEmail, '电子邮箱', required, email],
      [companyName, '公司名称', required],
    ]
  }

  override renderBody() {
    return (
      <>
        <List mode="card" header="基本信息">
          {this.renderType()}
        </List>
        <List mode="card" header="服务描述">
          <TextAreaRow placeholder="请输入服务描述(必填)" maxLength={MOST_CHARACTERS} {...this.field('description')} />
        </List>
        <ContactInfoForm header="预订人信息" state={this.props.state} onChange={contact => this.change(contact)} />
      </>
    )
  }
}
