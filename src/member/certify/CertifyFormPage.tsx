/*
 * Collects an application for a certification, checks it and sends it after a confirmation. The
 * role, the company and the typed fields live in the model, while the list of files and the open
 * picker are state of the page. Mounting runs initPage, and the button stays disabled until that
 * has brought an account. The path then goes from submit through the dialog to send, whose
 * callback receives the id under which the attachments are saved.
 */
import { List, Radio } from 'antd-mobile'
import { ImageUpload } from '@/components/attach'
import { FootBar } from '@/components/bar/FootBar'
import SelectCompanyPage from '@/components/company/SelectCompanyPage'
import { isValid } from '@/components/form/isValid'
import { TrackingEvents } from '@/components/tracking'
import {
  alert,
  Button,
  composeControl,
  InputRow,
  Row,
  setEventWithLabel,
  template,
  toast,
  Validators,
  ViewComponent,
} from '@/corekit'
import type { Customer } from '@/services/customer'
import { companyRoleNames } from '@/session/certification'
import { CompanyRole } from '@/session/companyRole'
import { currentPark } from '@/session/park'
import './certify.css'
import './certifyForm.model'

/**
 * The order here is the order of the radio buttons. A role added here needs a hint below too, or
 * the caption under the upload stays empty.
 */
const TYPES = [CompanyRole.COMPANY_STAFF, CompanyRole.ADMIN]

const HINTS: Partial<Record<CompanyRole, string>> = {
  [CompanyRole.COMPANY_STAFF]: '请上传工作证/工牌扫描件',
  [CompanyRole.ADMIN]: '请上传营业执照扫描件',
}

/**
 * Set by the wrapper in the routes, not by the form itself.
 */
interface Options {
  isTracked?: boolean
}

/**
 * The upload reports its files here. This page reads only their number, to check that there is
 * proof at all.
 */
interface Own {
  files: readonly unknown[]
  isPickerOpen: boolean
}

/** A person applies to belong to a company of the current park. */
class CertifyFormPage extends ViewComponent.Base<'certifyForm', never, Options> {
  override headerContent = '企业认证'
  override needsSignIn = true
  override barShadow = 'theme-white' as const
  override state: Own = { files: [], isPickerOpen: false }

  override componentDidMount() {
    this.dispatch({ type: 'initPage' })
  }

  /** Who applies is what the form can't do without. */
  override hasContent() {
    // An empty account counts as content: the model stores an empty object if it finds nobody, so
    // undefined means that the answer is still to come.
    return this.props.state.Account !== undefined
  }

  chooseType(type: CompanyRole) {
    // The company goes with the role for which it was picked, so a change of role makes the person
    // choose again.
    this.input({ type, company: undefined })
  }

  chooseCompany(company: Customer) {
    // The picker doesn't close itself on a choice; the flag set next is what hides it.
    this.input({ company })
    this.setState({ isPickerOpen: false })
  }

  submit() {
    const { company, realname, mobile } = this.props.state
    // The company is checked before the other fields and ends the attempt with its own message.
    // Its name is tested since the confirmation below shows it.
    if (!company?.CustomerName) return toast.fail('请选择认证企业', 1)
    if (this.attachIsLost()) return
    // The phone number must pass two validators, the name one, and an empty list of files fails
    // the third check. The department is optional and isn't checked.
    const isFilled = isValid(
      Validators.required(realname, '姓名'),
      composeControl(mobile, '手机号码', Validators.required, Validators.cellphone),
      Validators.requiredTrue(this.state.files.length > 0, '请选择并上传证明材料'),
    )
    if (!isFilled) return
    alert(
      '操作提示',
      [
        '请确认以下信息：',
        `认证园区：${currentPark().ParkName ?? ''}`,
        `认证企业：${company.CustomerName}`,
        '提交后将无法修改，是否确认提交？',
      ],
      [{ text: '取消' }, { text: '确认', onPress: () => this.send() }],
    )
  }

  send() {
    // The action carries no form data, since the model builds the request from its own state.
    return this.dispatch({
      type: 'certify',
      // The attachments belong to an id that exists only once the server has stored the
      // application, so they can't be saved any earlier. The event is sent just where the route
      // asked for tracking.
      callback: id => {
        void this.saveAttach(id)
        toast.success('提交成功', 1, () => this.goBack())
        if (this.props.isTracked) setEventWithLabel(TrackingEvents.submitCertificationInformation)
      },
    })
  }

  override renderBody() {
    // The rows for name and phone number have typing switched off where the account has a value
    // already; the model prefers that value as well.
    const { type, company, department, realname, mobile, Account } = this.props.state
    return (
      <>
        <List mode="card">
          <Row
            label="认证类型"
            value={
              <div className="certify-types">
                {TYPES.map(role => (
                  <Radio key={role} checked={role === type} onChange={() => this.chooseType(role)}>
                    {companyRoleNames[role]}
                  </Radio>
                ))}
              </div>
            }
          />
          <Row label="认证园区" value={currentPark().ParkName ?? ''} />
          <Row
            label="认证企业"
            required
            value={company?.CustomerName}
            placeholder="请选择认证公司"
            onClick={() => this.setState({ isPickerOpen: true })}
          />
          <InputRow
            label="所属部门"
            value={department}
            placeholder="请输入您的部门"
            onChange={department => this.input({ department })}
          />
          <InputRow
            label="真实姓名"
            required
            value={realname}
            placeholder="请输入真实姓名"
            maxLength={10}
            typing={!Account?.RealName}
            onChange={realname => this.input({ realname })}
          />
          <InputRow
            label="手机号码"
            required
            type="phone"
            value={mobile}
            placeholder="请输入手机号码"
            typing={!Account?.Mobile}
            onChange={mobile => this.input({ mobile })}
          />
        </List>
        <List mode="card" header="证明材料">
          <div className="certify-proof">
            <ImageUpload tableName="STDMemberCertify" fileSuccess={files => this.setState({ files })} />
            <p className="caption">{HINTS[type]}</p>
          </div>
        </List>
        {this.renderEmbeddedView(SelectCompanyPage, {
          isOpen: this.state.isPickerOpen,
          // Closing only hides the picker and leaves the company in the form as it was.
          close: () => this.setState({ isPickerOpen: false }),
          confirmSelect: company => this.chooseCompany(company),
          item: company,
        })}
      </>
    )
  }

  override renderFooter() {
    // Three cases: after a failure without an account there is no footer, while loading the button
    // shows disabled, and with an account it can be tapped.
    if (this.failureText && !this.hasContent()) return null
    return (
      <FootBar>
        <Button color="primary" size="large" disabled={!this.hasContent()} onClick={() => this.submit()}>
          确认
        </Button>
      </FootBar>
    )
  }
}

export default template(CertifyFormPage, 'certifyForm')
