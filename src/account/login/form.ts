import type { StateOf } from '@/corekit'
import { Validators } from '@/corekit/format'
import { LoginMode } from '../login.model'
import { checkCode, checkMobile } from '../security/checks'

type Form = StateOf<'login'>

/** What both layouts of the form need of their page. */
export interface FormProps {
  form: Form
  input: (data: Partial<Form>) => void
  /** Opens a page beneath the sign-in, or at an absolute address. */
  open: (path: string) => void
  signIn: () => void
}

export const isSms = ({ loginType }: Form): boolean => loginType === LoginMode.sms

export const checkName = (form: Form): string[] =>
  isSms(form) ? checkMobile(form.loginName) : Validators.required(form.loginName.trim(), '用户名')

export const checkSecret = (form: Form): string[] =>
  isSms(form) ? checkCode(form.password) : Validators.required(form.password, '密码')

export const checkConsent = ({ checked }: Form): string[] => Validators.requiredTrue(checked, '请阅读并同意用户协议')
