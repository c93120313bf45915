import { ActionSheet } from 'antd-mobile'
import type { ReactNode } from 'react'
import { adaptKit } from './adaptKit'
import { Choice } from './Choice'
import { closeOnce, QUESTION } from './dialogs'

adaptKit()

export interface SheetOptions {
  title?: ReactNode
  message?: ReactNode
  options: readonly (string | { text: ReactNode; icon?: ReactNode; danger?: boolean })[]
  cancel?: string
  onChoose: (index: number) => unknown
  /** Every end without a choice. */
  onDismiss?: () => void
}

/** Slides a list of choices up. Returns the function that closes it. */
export function actionSheet({ title, message, options, cancel = QUESTION.cancel, onChoose, onDismiss }: SheetOptions) {
  const close = closeOnce(
    close =>
      ActionSheet.show({
        extra: (title || message) && (
          <div className="sheet-head">
            {title && <div className="sheet-title">{title}</div>}
            {message}
          </div>
        ),
        actions: [...options, cancel].map((option, i) => {
          const { text, icon, danger } =
            typeof option === 'string' ? { text: option, icon: null, danger: false } : option
          return {
            key: i,
            text: (
              <Choice>
                {icon}
                {text}
              </Choice>
            ),
            danger,
            onClick: () => (i < options.length ? close(() => onChoose(i)) : close()),
          }
        }),
        // Runs after a choice as well, and then finds the sheet closed.
        onClose: () => close(),
      }),
    onDismiss,
  )
  return () => close()
}
