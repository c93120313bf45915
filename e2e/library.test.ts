/*
 * Checks that files can be browsed, searched and previewed without the user losing their place or
 * their input. The pages run on a phone whose own viewer refuses, so a PDF has to be drawn in a
 * frame within the page. Most steps go into a preview and back, then compare the list, the scroll
 * position or a form field with what was there before. The recorded requests show what was
 * fetched, and how often.
 */
import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { pdf } from '../dev/server/seed/pdf'
import { useApp } from './phone'
import { arrive, button, hear, open, see, seeExactly, shown, tap, uploaded } from './steps'

const app = useApp()
beforeEach(() => app.park('reset', {}))

/** A phone without a viewer of its own. */
const phone = { answers: { previewFile: { reject: '' } } }

/**
 * Several page bodies can be visible at once; the last one in the document is taken as the current
 * page.
 */
const scroller = (page: Page) => page.locator('.page-body').filter({ visible: true }).last()
const scrollToEnd = (page: Page) => scroller(page).evaluate(body => body.scrollTo(0, body.scrollHeight))

/** A frame without a sandbox, which would keep the browser from drawing a PDF. */
const seePages = (page: Page) => page.locator('iframe.file-preview:not([sandbox])[src^="blob:"]').waitFor()

test('folders open within folders, and a file of several parts unfolds where it stands', async () => {
  const page = await app.open({ as: 'linzhixia', phone })
  await open(page, '/service')
  await tap(page, '文件')
  await tap(page, '人事档案')
  await hear(page, '无查看权限')
  await tap(page, '待补充的通知')
  await hear(page, '无附件文件')

  // The slash here and the percent sign in the next name have a meaning of their own in addresses,
  // yet both folders must open like any other.
  await tap(page, '合同/2024')
  await tap(page, '租赁 100%')
  await see(page, '租金收据 16')
  // Chosen and not confirmed, a filter doesn't reach the further pages of this list.
  await button(page, '筛选').tap()
  await tap(page, '文件夹')
  await page.goBack()
  await scrollToEnd(page)
  await tap(page, 'A座租赁合同')
  await seeExactly(page, '附件清单.docx')
  await scrollToEnd(page)
  // Measured with the parts unfolded, just before the first preview, and compared again after both
  // previews.
  const place = await scroller(page).evaluate(body => body.scrollTop)
  await tap(page, '合同正文.pdf')
  await seePages(page)
  await page.goBack()
  await tap(page, '押金说明.txt')
  await see(page, '文件格式不支持预览')
  await button(page, '下载').first().tap()
  // The download is handed to the phone, so it shows up among the recorded calls and not on the
  // page.
  await page.waitForFunction(() => window.phone.calls.some(({ name }) => name === 'download'))
  await page.goBack()
  await seeExactly(page, '附件清单.docx')
  expect(await scroller(page).evaluate(body => body.scrollTop)).toBe(place)
  // Three first pages, for the root, 合同/2024 and 租赁 100%, then page 2 of the last. The refused
  // folder, the unconfirmed filter and the two returns from a preview add no request.
  expect((await app.requests('FileManage/Index/Get')).map(({ query }) => query['PageIndex'])).toEqual([
    '1',
    '1',
    '1',
    '2',
  ])
  await page.close()
})

test('whoever works for a company in each park finds the files of the one that is here', async () => {
  const page = await app.open({ path: '/index/file', as: 'sunianchu' })
  await see(page, '拍摄排期')
  // The park is kept in local storage, and the reload makes the page start over with the new one.
  await page.evaluate(() => localStorage.setItem('ParkID', '2'))
  await page.reload()
  await see(page, '洁净室操作规程')
})

test('a search looks through all folders and stays when a file has been read', async () => {
  const page = await app.open({ path: '/index/file', as: 'linzhixia', phone })
  await tap(page, '制度汇编')
  await see(page, '考勤制度')
  await shown(page, '考勤制度').waitFor()
  // Typed while inside a folder, so the request has to ask for the parent folder to be ignored.
  await page.getByPlaceholder('搜索文件名、文件夹名').filter({ visible: true }).fill('平面')
  await tap(page, '园区平面图')
  await seePages(page)
  await page.goBack()
  await seeExactly(page, '园区平面图')

  await button(page, '筛选').tap()
  await tap(page, '文件夹')
  // Confirmed this time, the filter applies on top of the search: no folder matches 平面, and the
  // last request carries both the key and the filter.
  await button(page, '确定').tap()
  await see(page, '暂无数据')
  const { query } = (await app.requests('FileManage/Index/Get')).at(-1)!
  expect(query).toMatchObject({ IsIgnoreParentID: 'true', Key: '平面', FileFlag: '0', UnitID: '301' })
  await page.close()
})

test('an attached PDF shows its pages above a form, which keeps what was typed', async () => {
  const page = await app.open({ path: '/index/create/qykb_hh', as: 'linzhixia', phone })
  await page.getByLabel('企业名称').fill('青屿新创合伙企业')
  // Needs the bytes of a real PDF, since the browser is to draw its pages.
  const file = { name: '合伙协议', mimeType: 'application/pdf', buffer: Buffer.from(pdf('Agreement')) }
  await page
    .getByLabel('上传文件')
    .first()
    .setInputFiles([{ ...file, name: '合伙协议.pdf' }])
  await page.locator('.attach-file', { hasText: '合伙协议.pdf' }).waitFor()
  // The name is already listed while the upload may still be running, so both are awaited before
  // the file is tapped.
  await uploaded(page)
  await tap(page, '合伙协议.pdf')
  await seePages(page)
  await page.goBack()
  await arrive(page, '/index/create/qykb_hh')
  expect(await page.getByLabel('企业名称').inputValue()).toBe('青屿新创合伙企业')
  await page.close()
})

test('a phone that cannot draw PDFs offers the download, and markup that calls itself a PDF stays in its sandbox', async () => {
  const page = await app.open({ path: '/index', as: 'linzhixia', phone })
  // The asterisks in the preview's address stand where the requested path has slashes, which is
  // why this pattern matches. The answer is HTML under a name ending in .pdf, so the content has
  // to decide on the sandbox.
  await page.route(/Download\/8017/, route => route.fulfill({ contentType: 'text/html', body: '<h1>不是 PDF</h1>' }))
  await open(page, '/index/file/preview/File*Index*Download*8017/a.pdf/8017')
  await page.locator('iframe.file-preview[sandbox]').waitFor()
  await page.unroute(/Download\/8017/)
  await app.park('fail', { match: 'Download/8018' })
  await open(page, '/index/file/preview/File*Index*Download*8018/c.pdf/8018')
  await see(page, '文件格式不支持预览')

  // Set on the running page, as a reload would bring the browser's own value back. With
  // `pdfViewerEnabled` false, the preview must fall back to its message.
  await page.evaluate(() => Object.defineProperty(navigator, 'pdfViewerEnabled', { value: false }))
  await open(page, '/index/file/preview/File*Index*Download*8016/b.pdf/8016')
  await see(page, '文件格式不支持预览')
  await page.close()
})
