/*
 * Changes the page and the signed-in person while a correction waits for its first look at the
 * server, then counts the calls of `send`. The steps of a case run in order inside that first
 * `getState`; later looks simply get the unchanged state.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { authProvider, history, logout, ServiceError } from '@/corekit'
import { stateFlowFlowProcessService } from '@/services/stateFlow'
import { unlessRewritten } from './outdated'
import { testState } from './record/testForm'

const signIn = (uid: number) => authProvider.refreshToken({ access_token: `${uid}`, uid })

beforeEach(() => {
  vi.useFakeTimers()
  signIn(1)
  history.push('/my/edit')
})
afterEach(() => {
  logout()
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const leave = () => history.push('/my')
/**
 * Pushing the same address again makes a new location object, and `look` compares objects, so
 * coming back still counts as having left.
 */
const come = () => history.push('/my/edit')

const lose = () => {
  throw new ServiceError('网络连接失败')
}

test.each<[string, isSent: boolean, meanwhile: (() => void)[]]>([
  ['stays with whoever is still there when its look is lost', false, [lose]],
  ['goes out for whoever has left by then', true, [leave, lose]],
  ['goes out for whoever has left and opened the form anew', true, [leave, come, lose]],
  ['is dropped when the person has signed out', false, [leave, logout, lose]],
  ['does not go out in the name of somebody else', false, [leave, logout, () => signIn(2), lose]],
  ['nor does it when its look is answered late', false, [leave, logout, () => signIn(2)]],
])('a correction %s', async (_, isSent, meanwhile) => {
  const state = testState({ template: '', controls: {} })
  const look = vi.spyOn(stateFlowFlowProcessService, 'getState').mockResolvedValue(state)
  look.mockImplementationOnce(async () => {
    // A step that throws makes this look fail, so `lose` has to come last.
    for (const step of meanwhile) step()
    return state
  })
  const send = vi.fn(() => Promise.resolve())
  const end = unlessRewritten(state, '{}', send).catch(() => undefined)
  await vi.runAllTimersAsync()
  await end
  expect(send).toHaveBeenCalledTimes(isSent ? 1 : 0)
})
