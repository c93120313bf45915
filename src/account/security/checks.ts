import { composeControl, Validators } from '@/corekit/format'

export const checkMobile = (mobile: string): string[] =>
  composeControl(mobile, '手机号码', Validators.required, Validators.cellphone)

/** A code of four digits, as the text messages bring it. */
export const checkCode = (code: string): string[] =>
  composeControl(code, '验证码', Validators.required, Validators.maxLength(4), Validators.minLength(4))

/** 6 to 20 characters, neither all digits nor all letters. */
export const isStrongPassword = (password: string): boolean => /^(?![0-9]+$)(?![a-zA-Z]+$).{6,20}$/.test(password)

/** Speaks up for an empty password, too. */
export const checkStrength = (password: string): string[] =>
  Validators.own<string>(isStrongPassword, '密码长度6-20位,必须包含数字、字母或符号')(password, '')
