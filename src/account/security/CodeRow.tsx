import { InputRow, type InputRowProps } from '@/corekit'

/** The four digits of a text message, which the phone may fill in by itself. */
export const CodeRow = (props: Pick<InputRowProps, 'label' | 'value' | 'onChange' | 'onSubmit'>) => (
  <InputRow
    label="验证码"
    {...props}
    type="digits"
    placeholder="请输入短信验证码"
    maxLength={4}
    autoComplete="one-time-code"
  />
)
