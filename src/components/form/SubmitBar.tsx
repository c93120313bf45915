import { Button } from '@/corekit'
import { FootBar } from '../bar/FootBar'

interface SubmitBarProps {
  /** While what it returns is under way, the button is inert. */
  submit: () => unknown
  /** Only of a form that waits for something, such as a tick under an agreement: nothing can be sent before. */
  isAgree?: boolean
  text?: string
}

export function SubmitBar({ text = '确认提交', ...props }: SubmitBarProps) {
  const isOpen = !('isAgree' in props) || props.isAgree === true
  return (
    <FootBar>
      <Button block color="primary" size="large" disabled={!isOpen} busyText="提交中..." onClick={props.submit}>
        {text}
      </Button>
    </FootBar>
  )
}
