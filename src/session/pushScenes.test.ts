/*
 * Runs setUpScenes against a stubbed server and host bridge, and checks that one choice of scenes
 * reaches both the push registration and local storage.
 */
import { expect, test, vi } from 'vitest'
import { authProvider } from '@/corekit'
import { setUpScenes } from './pushScenes'

const scenes = [
  { ID: 1, SceneCode: 'WORKORDER' },
  { ID: 2, SceneCode: 'Marketing' },
  { ID: 3, SceneCode: 'ParkPush' },
  { ID: 12, SceneCode: 'InteractiveMessage' },
]

// With "12,2", scene 2 drops out because its code is not among the pushed ones. With "12,3" the
// result is 3, 12: the order follows the server's list, not the choice.
test.each([
  { chosen: undefined, taken: [1, 3, 12] },
  { chosen: '12,3', taken: [3, 12] },
  { chosen: '12,2', taken: [12] },
  { chosen: '', taken: [] },
  { chosen: '0', taken: [] },
])('somebody who chose $chosen gets the messages of $taken', async ({ chosen, taken }) => {
  const callHandler = vi.fn()
  Object.assign(window, {
    server: { url: 'https://park.test/' },
    WebViewJavascriptBridge: { init() {}, registerHandler() {}, callHandler },
  })
  vi.stubGlobal('fetch', async (address: string) => {
    const answer = address.includes('Scene') ? scenes : { NotificationScene: chosen }
    return new Response(JSON.stringify(answer))
  })
  // The token has to be there first, because setUpScenes asks as a person.
  authProvider.refreshToken({ access_token: 'ana', uid: 1 })
  await setUpScenes()
  expect(callHandler).toHaveBeenCalledWith('jpushRegisterTag', taken.map(id => `Scene_${id}`).join())
  expect(JSON.parse(localStorage.getItem('allTakeScenesID') ?? '')).toEqual(taken)
  expect(JSON.parse(localStorage.getItem('allscenesIDS') ?? '')).toEqual([1, 3, 12])
})
