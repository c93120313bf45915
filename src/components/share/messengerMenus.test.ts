/*
 * Runs `setMessengerMenus` against a fake SDK on `window` and a mocked signature request, once
 * with an answer and once with a refusal. Each test installs its own fake before the call, because
 * the function returns at once when `window.wx` is missing.
 */
import { expect, test, vi } from 'vitest'
import { wechatMPJsApiService } from '@/services/wechatMP'
import { setMessengerMenus } from './messengerMenus'

const getConfig = vi.spyOn(wechatMPJsApiService, 'getConfig')

function messenger() {
  // One mock stands behind all five menu functions, so its calls can be counted together.
  const menu = vi.fn<(content: object) => void>()
  const menus = {
    onMenuShareAppMessage: menu,
    onMenuShareTimeline: menu,
    onMenuShareQQ: menu,
    onMenuShareWeibo: menu,
    onMenuShareQZone: menu,
  }
  const config = vi.fn<(signature: object) => void>()
  // `ready` runs its callback at once, so the menus are already filled when the awaited call
  // returns.
  window.wx = { ...menus, config, ready: run => run() }
  return { menu, config }
}

test('the messenger signs the address before its hash, and all five menus get the content', async () => {
  const { menu, config } = messenger()
  window.location.hash = '#/discover/2/articleDetail/501?type=1'
  getConfig.mockResolvedValue({ signature: 's' })
  await setMessengerMenus('标题', undefined, 'https://park.example/a.png')
  expect(getConfig).toHaveBeenCalledWith({ url: window.location.href.split('#')[0] })
  expect(config.mock.lastCall?.[0]).toMatchObject({
    signature: 's',
    jsApiList: expect.arrayContaining(['openLocation']),
  })
  expect(menu.mock.calls).toEqual(
    Array.from({ length: 5 }, () => [{ title: '标题', desc: '', imgUrl: 'https://park.example/a.png' }]),
  )
})

test('a refused signature leaves the menus alone', async () => {
  const { menu } = messenger()
  // The rejection is caught inside the function: the await below still resolves, and `ready` is
  // never reached.
  getConfig.mockRejectedValue(new Error('refused'))
  await setMessengerMenus('标题', undefined, undefined)
  expect(menu).not.toHaveBeenCalled()
})
