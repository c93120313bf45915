/*
 * Draws the sign-in form with two tabs, one for a mobile number and one for an account. The
 * account tab takes the password and signs in from here; the mobile tab checks the name and the
 * consent, then opens the code page, which finds the number in the login model. What is typed
 * lives in that model and changes go out through input, so the form itself keeps nothing but a
 * ref.
 */
import { List } from 'antd-mobile'
import { useRef } from 'react'
import { BarIcon } from '@/components/bar/BarIcon'
import { isValid } from '@/components/form/isValid'
import { TrackingEvents } from '@/components/tracking'
import { Button, InputRow, NavigationBar, setEventWithLabel, Tabs, type InputRowRef } from '@/corekit'
import { LoginMode } from '../login.model'
import { PasswordRow } from '../security/PasswordRow'
import '../security/security.css'
import { Consent } from './Consent'
import { Brand, type Edition } from './editions'
import { checkConsent, checkName, isSms, type FormProps } from './form'

interface WhiteFormProps extends FormProps {
  brand: NonNullable<Edition['brand']>
  onBack: () => void
}

/** The form in the white theme. The code by SMS is asked for, and typed, on a page of its own. */
export function WhiteForm({ form, input, open, signIn, brand, onBack }: WhiteFormProps) {
  const name = useRef<InputRowRef>(null)
  const isMobile = isSms(form)

  // The tab's index is compared with LoginMode and form.loginType serves as the index, so the
  // order of the tabs has to match its numbers: 0 for the code, 1 for the password.
  const choose = (tab: number) => {
    // A number stays in the field as a user name, but on the way back the field is emptied: "anna"
    // would be no mobile number.
    input(tab === LoginMode.sms ? { loginType: LoginMode.sms, loginName: '' } : { loginType: LoginMode.pwd })
    // The name row has no key that depends on the mode, so the same row stays mounted when the tab
    // changes and the ref still points at it.
    name.current?.focus()
  }
  const next = () => {
    // checkSecret is left out, since the code isn't typed until the next page.
    if (!isValid(checkName(form), checkConsent(form))) return
    open('code')
    setEventWithLabel(TrackingEvents.verificationCodeLogin)
  }
  const openText = (path: string) => {
    // Counts either text in the mobile tab, but only tactics in the account tab.
    if (isMobile || path === 'tactics') setEventWithLabel(TrackingEvents.userAgreementView)
    open(path)
  }

  return (
    <>
      <NavigationBar left={<BarIcon name="arrow-left" label="返回" onClick={onBack} />} />
      <Brand {...brand} />
      <div className="security-steps">
        <Tabs tabs={[{ title: '手机' }, { title: '账号' }]} index={form.loginType} onChange={choose} stretch={false} />
        <List>
          <InputRow
            ref={name}
            className="security-area"
            type={isMobile ? 'phone' : 'text'}
            label={isMobile && '+86'}
            placeholder={isMobile ? '手机号码' : '用户名/手机号'}
            autoComplete={isMobile ? 'tel-national' : 'username'}
            value={form.loginName}
            onChange={loginName => input({ loginName })}
            onSubmit={isMobile ? next : undefined}
          />
          {!isMobile && (
            <PasswordRow
              placeholder="请输入密码"
              autoComplete="current-password"
              value={form.password}
              onChange={password => input({ password })}
              onSubmit={signIn}
            />
          )}
        </List>
        {isMobile ? (
          <Button block color="primary" size="large" onClick={next}>
            下一步
          </Button>
        ) : (
          <Button
            block
            color="primary"
            size="large"
            loading={form.showloading}
            busyText="登录中..."
            onClick={() => {
              signIn()
              // Counts the tap itself, even when signIn stops at a failed check. Submitting the
              // password row calls signIn alone, without this event.
              setEventWithLabel(TrackingEvents.accountPasswordLogin)
            }}
          >
            登录
          </Button>
        )}
        <Consent
          texts={{ agreement: '用户协议', tactics: '隐私政策' }}
          open={openText}
          checked={form.checked}
          onChange={checked => input({ checked })}
        />
        {!isMobile && (
          <button
            type="button"
            className="sign-in-link"
            onClick={() => {
              setEventWithLabel(TrackingEvents.forgotPassword)
              open('find')
            }}
          >
            忘记密码?
          </button>
        )}
      </div>
    </>
  )
}
