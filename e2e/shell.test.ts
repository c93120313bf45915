/*
 * Checks the frame around the modules: how an address leads to a page, what a page still knows
 * after a reload, and what happens when the code of a module can't be fetched. The tests go to
 * addresses directly and then look at the hash, a heading or a text.
 */
import { expect, test } from 'vitest'
import { useApp } from './phone'
import { arrive, button, open, see, shown, tap } from './steps'

const app = useApp()

test('an unknown address leads home, also when the bridge comes late', async () => {
  const page = await app.open({ path: '/nowhere', phone: { bridge: 1000 } })
  await page.getByRole('navigation').waitFor()
  // Read once, without polling: the address and the classes must both be right by the time the
  // navigation appears.
  expect(await page.evaluate(() => [location.hash, document.documentElement.className])).toEqual([
    '#/index',
    'theme-white android',
  ])
  await page.close()
})

test('each top-level address opens its own module', async () => {
  const page = await app.open({ system: 'ios' })
  const cases = [
    ['/my', '我的'],
    ['/service', '服务'],
    ['/recommend', '推荐有奖'],
    ['/agreement/tactics', '隐私政策'],
    ['/survey', '问卷调查'],
    ['/surveysuccess', '谢谢您参与调研'],
  ] as const
  for (const [path, title] of cases) {
    await open(page, path)
    // Without exact, 服务 would also be found in any longer heading that contains it.
    await page.getByRole('heading', { name: title, exact: true }).waitFor()
  }
  await open(page, '/discover/1')
  await page.getByRole('tab', { name: '活动', selected: true }).waitFor()
  await open(page, '/discover')
  await arrive(page, '/index')
  await page.close()
})

test.each([
  ['/index/notification/list/3/activity/slider?ID=1', '青屿湾冬季产业沙龙'],
  ['/index/notification/list/3/policy/slider?ID=9001', '高新技术企业认定奖励'],
  ['/index/notification/list/3/article/slider?ID=501', '青屿湾获评省级智慧园区'],
  ['/index/impression?isJTGK=1', '集团概况'],
  ['/index/notification/list/3?title=园区消息', '园区消息'],
  ['/my/marketserviceapply/0/0?code=fuwsl,fuwcp&institutionID=701', '十二名设计师使用'],
])('%s still knows its address when the app has started anew with a page above it', async (path, text) => {
  const page = await app.open({ path, as: 'linzhixia' })
  await see(page, text)
  // The sign-in is opened without the query: /index/impression?isJTGK=1 becomes
  // /index/impression/login. While it is on top, the current address no longer tells what the page
  // below needs, and the reload comes at just that moment.
  await open(page, `${path.split('?')[0]}/login`)
  await shown(page, '账号').waitFor()
  await page.reload()
  await shown(page, '账号').waitFor()
  await page.goBack()
  await see(page, text)
  await page.close()
})

test('a module that could not be loaded can be asked for again', async () => {
  const page = await app.open()
  const module = '**/assets/serviceRoutes*.js'
  // Browsers may ask for a module twice at once.
  await page.route(module, route => route.abort())
  await button(page, '服务').tap()
  await see(page, '页面加载失败')
  await button(page, '返回').tap()
  // The second attempt fails as well, since the module is still blocked. The button for loading
  // again must then really fetch it, and not repeat the failure it remembers.
  await button(page, '服务').tap()
  await see(page, '页面加载失败')
  await page.unroute(module)
  await tap(page, '重新加载')
  await page.getByRole('heading', { name: '服务', exact: true }).waitFor()
  await page.close()
})
