import { alert } from 'corekit'

/** Leaves a form, after a question if it holds something that would be lost. */
export function confirmLeave(isEdit: boolean | undefined, leave: () => void): void {
  if (!isEdit) return leave()
  alert('操作提示', '当前信息未提交，是否继续退出？', [{ text: '取消' }, { text: '退出', onPress: leave }])
}
