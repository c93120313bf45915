/*
 * Plays two pages whose files fail to bind, with dialog and toast replaced by spies, and presses
 * the last button of the latest question to try again. The module's shared list of unbound groups
 * carries the failures from one page to the other.
 */
import { expect, test, vi } from 'vitest'
import * as dialogs from '../overlay/dialogs'
import { toast } from '../overlay/toast'
import { AttachGroups, type AttachGroup } from './attachGroups'

/** The files of one page, with the records that they were to be bound to; the first tries fail. */
function page(failures: number) {
  const tries: (number | string)[] = []
  const group: AttachGroup = {
    loadAttach: () => undefined,
    whenLoaded: () => undefined,
    saveAttach: async id => {
      // `push` gives the new length: with two failures, tries 1 and 2 throw and the third passes.
      if (tries.push(id) <= failures) throw Object.assign(new Error(), { errmsg: '网络连接失败，请稍后重试' })
      return true
    },
    attachIsInProgress: () => false,
    showLost: () => 0,
  }
  const groups = new AttachGroups()
  groups.registerPlugins(group)
  return { groups, tries }
}

test('one question asks about the files of all records that miss them, and again about what fails once more', async () => {
  const withdraw = vi.fn()
  const asked = vi.spyOn(dialogs, 'alert').mockReturnValue(withdraw)
  const told = vi.spyOn(toast, 'success').mockReturnValue()
  const tryAgain = () => asked.mock.lastCall?.[2]?.at(-1)?.onPress?.()
  const [post, repair] = [page(1), page(2)]
  await post.groups.save(1)
  await repair.groups.save(2)
  // The second failure withdraws the first question and asks one for both.
  expect(asked).toHaveBeenCalledTimes(2)
  expect(withdraw).toHaveBeenCalledOnce()

  tryAgain()
  await vi.waitFor(() => expect(asked).toHaveBeenCalledTimes(3))
  expect(told).not.toHaveBeenCalled()
  tryAgain()
  await vi.waitFor(() => expect(told).toHaveBeenCalledOnce())
  // The first page is bound in the first retry, so the second retry leaves it out.
  expect([post.tries, repair.tries]).toEqual([
    [1, 1],
    [2, 2, 2],
  ])
})
