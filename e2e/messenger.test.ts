import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useApp } from './phone'
import { open, tap } from './steps'

const app = useApp()

/** Opens the page in the messenger, whose menu for chats notes what it would share. */
async function enterMessenger(page: Page) {
  await page.evaluate(() => {
    const ignore = () => undefined
    window.wx = {
      config: ({ signature }: { signature?: string }) => void (document.body.dataset.signature = signature),
      ready: run => run(),
      onMenuShareAppMessage: content => void (document.body.dataset.shared = JSON.stringify(content)),
      onMenuShareTimeline: ignore,
      onMenuShareQQ: ignore,
      onMenuShareWeibo: ignore,
      onMenuShareQZone: ignore,
    }
  })
}

test('the messenger shares the page in front, also when it is there again', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await enterMessenger(page)
  // One poll serves all the expectations below, as each of them reads the dataset afresh. Before
  // anything is shared it yields an empty object.
  const shared = expect.poll(() => page.evaluate(() => JSON.parse(document.body.dataset.shared ?? '{}') as object))
  const project = { title: '青屿湾一期', imgUrl: expect.stringMatching(/^http.*KXRoomProject/) }

  await open(page, '/my/integral/space/spacedetail/51')
  await shared.toMatchObject(project)
  await tap(page, '云帆会议室')
  await shared.toMatchObject({ title: '会议室详情', imgUrl: expect.stringMatching(/^http/) })
  await page.goBack()
  await shared.toMatchObject(project)
  await open(page, '/my')
  await shared.toMatchObject({ title: await page.title(), desc: '' })
  // The signature covers the address up to the hash, so it stays valid while the app moves between
  // its pages.
  const [address] = page.url().split('#')
  expect(await page.evaluate(() => document.body.dataset.signature)).toBe(`signed ${address}`)
  await page.close()
})
