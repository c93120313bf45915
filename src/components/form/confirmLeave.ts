import { alert, isAsked, isSending } from '@/corekit'

const QUESTION = ['操作提示', '当前信息未提交，是否继续退出？'] as const

let close: (() => void) | undefined

/** Leaves a form, after a question if it holds something that would be lost. What is on its way already won't be. */
export function confirmLeave(isEdit: boolean | undefined, leave: () => void): void {
  if (!isEdit || isSending()) return leave()
  close = alert(...QUESTION, [{ text: '取消' }, { text: '退出', onPress: leave }])
}

/** The form was sent while the question stood there: nothing can be lost any more. */
export const withdrawQuestion = (): void => close?.()

/** Whether somebody is deciding that at the moment. */
export const isLeaving = (): boolean => isAsked(...QUESTION)
