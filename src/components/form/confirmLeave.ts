import { alert, isSending } from '@/corekit'

let close: (() => void) | undefined

/** Leaves a form, after a question if it holds something that would be lost. What is on its way already won't be. */
export function confirmLeave(isEdit: boolean | undefined, leave: () => void): void {
  if (!isEdit || isSending()) return leave()
  close = alert('操作提示', '当前信息未提交，是否继续退出？', [{ text: '取消' }, { text: '退出', onPress: leave }])
}

/** The form was sent while the question stood there: nothing can be lost any more. */
export const withdrawQuestion = (): void => close?.()
