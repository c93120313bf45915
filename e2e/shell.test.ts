import { expect, test } from 'vitest'
import { useApp } from './phone'
import { arrive, button, open, see, tap } from './steps'

const app = useApp()

test('an unknown address leads home, also when the bridge comes late', async () => {
  const page = await app.open({ path: '/nowhere', phone: { bridge: 1000 } })
  await page.getByRole('navigation').waitFor()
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
    await page.getByRole('heading', { name: title, exact: true }).waitFor()
  }
  await open(page, '/discover/1')
  await page.getByRole('tab', { name: '活动', selected: true }).waitFor()
  await open(page, '/discover')
  await arrive(page, '/index')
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
  await button(page, '服务').tap()
  await see(page, '页面加载失败')
  await page.unroute(module)
  await tap(page, '重新加载')
  await page.getByRole('heading', { name: '服务', exact: true }).waitFor()
  await page.close()
})
