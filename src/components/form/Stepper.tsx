import { Stepper as KitStepper, type StepperRef } from 'antd-mobile'
import { useLayoutEffect, useRef } from 'react'

interface StepperProps {
  /** What is counted, for those who hear the screen. */
  label: string
  value: number
  max?: number
  disabled?: boolean
  /** Only the buttons change it. */
  inputReadOnly?: boolean
  onChange?: (count: number) => void
}

/** Counts from 0. The kit's own one can't be given a name, and without a limit it tells readers of a wrong one. */
export function Stepper({ label, max = Number.MAX_SAFE_INTEGER, ...props }: StepperProps) {
  const stepper = useRef<StepperRef>(null)
  useLayoutEffect(() => stepper.current?.nativeElement?.setAttribute('aria-label', label), [label])
  return <KitStepper {...props} ref={stepper} min={0} max={max} digits={0} />
}
