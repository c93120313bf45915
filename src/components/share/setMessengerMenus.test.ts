/*
 * Runs `setMessengerMenus` with a fake SDK, a mocked signature request and a callback that says
 * whether the page still wants its menus. The first test follows the content through to the five
 * menus, the second the cases in which they must stay untouched.
 */
import { expect, test, vi } from 'vitest'
import { wechatMPJsApiService } from '@/services/wechatMP'
import { setMessengerMenus } from './setMessengerMenus'

const getConfig = vi.spyOn(wechatMPJsApiService, 'getConfig')

function messenger() {
  const menu = vi.fn<(content: object) => void>()
  const menus = {
    onMenuShareAppMessage: menu,
    onMenuShareTimeline: menu,
    onMenuShareQQ: menu,
    onMenuShareWeibo: menu,
    onMenuShareQZone: menu,
  }
  const config = vi.fn<(signature: object) => void>()
  // The function reads `window.wx` when it is called, so the fake must be in place by then;
  // `ready` runs its callback at once.
  window.wx = { ...menus, config, ready: run => run() }
  return { menu, config }
}

test('the messenger signs the address before its hash, and all five menus get the content', async () => {
  // The relative picture path is completed with this address, which is why the expected `imgUrl`
  // begins with it.
  vi.stubGlobal('server', { url: 'https://park.example/api' })
  const { menu, config } = messenger()
  window.location.hash = '#/discover/2/articleDetail/501?type=1'
  getConfig.mockResolvedValue({ signature: 's' })
  await setMessengerMenus({ title: '标题', desc: '<p>开头</p>', picture: '/File/a.png' }, () => true)
  expect(getConfig).toHaveBeenCalledWith({ url: window.location.href.split('#')[0] })
  expect(config.mock.lastCall?.[0]).toMatchObject({
    signature: 's',
    jsApiList: expect.arrayContaining(['openLocation']),
  })
  // The description has lost its markup, and all five menus receive the same content.
  const content = { title: '标题', desc: '开头', imgUrl: 'https://park.example/api/File/a.png' }
  expect(menu.mock.calls).toEqual(Array.from({ length: 5 }, () => [content]))
})

test('a refused signature, and one that comes when another page is in front, leave the menus alone', async () => {
  const { menu, config } = messenger()
  getConfig.mockRejectedValueOnce(new Error('refused'))
  await setMessengerMenus({ title: '标题' }, () => true)
  getConfig.mockResolvedValueOnce({ signature: 's' })
  await setMessengerMenus({ title: '标题' }, () => false)
  // The signature is awaited before `config` is called, so a refusal leaves the SDK unconfigured
  // as well.
  expect(config).not.toHaveBeenCalled()
  expect(menu).not.toHaveBeenCalled()
})
