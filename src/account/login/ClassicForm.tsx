/*
 * Draws the sign-in form for both modes on a single page and holds no state of its own: values
 * come from form, and each edit goes back through input as a partial change. The mode picks the
 * row for the name, the row for the secret and the wording; code and password share the field
 * password. Checks before a sign-in are left to signIn, so submitting the secret row and tapping
 * the button take the same path.
 */
import { List } from 'antd-mobile'
import { isValid } from '@/components/form/isValid'
import { Icon } from '@/components/icon/Icon'
import { Button, Countdown, InputRow, type StartCountdown } from '@/corekit'
import { CodeRow } from '../security/CodeRow'
import { PasswordRow } from '../security/PasswordRow'
import '../security/security.css'
import { Consent } from './Consent'
import { checkName, isSms, type FormProps } from './form'

interface ClassicFormProps extends FormProps {
  /**
   * In SignInPage this dispatches the reducer of the same name, which empties password both ways
   * but loginName only on the return to the code.
   */
  swap: () => void
  /**
   * Called only once isValid has accepted what checkName says of the number; otherwise the &&
   * stops there and the delay that Countdown handed over goes unused.
   */
  sendCode: (delay: StartCountdown) => void
}

/** The form on one page, with the code by SMS. */
export function ClassicForm({ form, input, open, signIn, swap, sendCode }: ClassicFormProps) {
  // Also changes the key of the name row, so React mounts a new input for the other mode instead
  // of turning a phone field into a text field.
  const isMobile = isSms(form)
  return (
    <div className="sign-in-classic">
      <h2 className="detail-title">{isMobile ? '手机号快捷登录' : '账号密码登录'}</h2>
      <p className="caption">
        {isMobile ? '新用户首次使用手机号快捷登录将自动创建账号' : '新用户请选择手机号快捷登录'}
      </p>
      <List mode="card" className="security-icons">
        <InputRow
          key={isMobile ? 'mobile' : 'name'}
          type={isMobile ? 'phone' : 'text'}
          label={<Icon name="phone-duotone" size={20} color={1} />}
          placeholder={isMobile ? '请输入手机号' : '请输入用户名、手机号或邮箱'}
          autoComplete={isMobile ? 'tel-national' : 'username'}
          value={form.loginName}
          onChange={loginName => input({ loginName })}
          extra={
            isMobile && <Countdown content="获取验证码" start={delay => isValid(checkName(form)) && sendCode(delay)} />
          }
        />
        {isMobile ? (
          <CodeRow
            label={<Icon name="envelope-duotone" size={20} color={1} />}
            value={form.password}
            onChange={password => input({ password })}
            onSubmit={signIn}
          />
        ) : (
          <PasswordRow
            label={<Icon name="lock-key-duotone" size={20} color={1} />}
            placeholder="请输入密码"
            autoComplete="current-password"
            value={form.password}
            onChange={password => input({ password })}
            onSubmit={signIn}
          />
        )}
      </List>
      <Consent
        product="Orvane+"
        texts={{ agreement: '用户协议' }}
        open={open}
        checked={form.checked}
        onChange={checked => input({ checked })}
      />
      <Button block color="primary" size="large" loading={form.showloading} busyText="登录中..." onClick={signIn}>
        登录
      </Button>
      <div className="sign-in-links">
        <button type="button" className="sign-in-link" onClick={swap}>
          {isMobile ? '账号密码登录' : '免密登录'}
        </button>
        {!isMobile && (
          <button type="button" className="sign-in-link" onClick={() => open('/login/find')}>
            找回密码
          </button>
        )}
      </div>
    </div>
  )
}
