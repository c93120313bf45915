/*
 * Covers the feedback form: photos that go up in the background, sending, leaving with unsaved
 * text, failed uploads and a lost network. A photo passes through two steps, the upload in chunks
 * and then the binding to the feedback, and the tests tell them apart by the requests that `sent`
 * returns. Photos are written to a temporary folder as real files and chosen from there. Much of
 * the timing depends on `hold` being in place before a photo is chosen or uploaded again.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import { useApp } from './phone'
import { button, enlarge, hear, hold, move, open, see, tap } from './steps'

const app = useApp()

const MB = 1024 * 1024

/**
 * One folder serves all the tests and goes away with its content after the last one.
 */
const folder = mkdtempSync(join(tmpdir(), 'photos-'))
afterAll(() => rmSync(folder, { recursive: true }))

/** The path of a file on the phone. */
function file(name: string, content: Buffer): string {
  const path = join(folder, name)
  writeFileSync(path, content)
  return path
}

/** A drawing, followed by as many blanks as the photo needs to be large. */
function photo(name: string, drawing: string, size = 0): string {
  // Blanks after the end of an SVG do no harm, so the picture still shows at any size. `Math.max`
  // covers a drawing that is already larger than asked for, as a negative length would throw.
  const content = readFileSync(`dev/server/pictures/${drawing}.svg`)
  return file(name, Buffer.concat([content, Buffer.alloc(Math.max(0, size - content.length), ' ')]))
}

const photos = (page: Page) => page.getByRole('button', { name: /^查看第\d张图片$/ }).filter({ visible: true })

interface Body {
  name?: string
  size?: string
  AddIDs?: number[]
}
/**
 * The action is compared with the beginning of the path, so whatever follows it does not matter.
 */
const sent = async (action: string) =>
  (await app.requests<Body>()).filter(({ path }) => path.startsWith(action)).map(({ body }) => body)

async function openForm(page: Page) {
  // The settings are opened first so that they lie beneath the form, and leaving it leads back to
  // them.
  await button(page, '设置').tap()
  await see(page, '意见反馈')
  await open(page, '/my/setting/feedback')
  await button(page, '我的反馈').waitFor()
}

test('feedback is sent while its photos still go up, and shows exactly those that were kept', async () => {
  const page = await app.open({ path: '/my', as: 'zhouyuan' })
  await openForm(page)
  const letUploads = await hold(page, /UploadChunk/)
  // Its message is short, so it comes while the page has nothing else to do.
  const chosen = [photo('a.svg', 'room-talk'), photo('d.svg', 'park', 13 * MB)]
  // Listening starts before the files are chosen. The photo of 13 MB is refused while the small
  // one beside it is kept.
  await Promise.all([hear(page, '文件大小超过限制！'), page.getByLabel('添加图片').setInputFiles(chosen)])
  const more = [photo('b.svg', 'room-stage', 6 * MB), photo('c.svg', 'room-lounge', 6 * MB)]
  await page.getByLabel('添加图片').setInputFiles(more)
  await photos(page).nth(2).waitFor()
  // One photo from the first choice and two from the second; the refused one has left no trace.
  expect(await photos(page).count()).toBe(3)
  // The first and the third remain, and their uploads are still held.
  await button(page, '删除第2张图片').tap()

  await button(page, '确认提交').tap()
  await hear(page, '问题类型不能为空,详细描述不能为空')
  await page.getByText('使用建议').tap()
  await page.getByPlaceholder('如果您对我们').fill('希望能看到班车时刻表')
  await button(page, '确认提交').tap()
  await hear(page, '提交成功,请至我的反馈中关注最新状态！')
  // Nothing can be bound before the uploads are through, although the feedback itself has been
  // accepted.
  expect(await sent('File/Picture/Post')).toHaveLength(0)
  letUploads()
  // What has been sent isn't asked about.
  await page.goBack()
  await see(page, '退出登录')
  // The binding goes on after the form has been left, in one request for both photos.
  await expect.poll(() => sent('File/Picture/Post')).toHaveLength(1)

  await open(page, '/my/setting/feedback')
  await button(page, '我的反馈').tap()
  await page.getByRole('button', { name: '使用建议 待受理' }).tap()
  await see(page, '希望能看到班车时刻表')
  await photos(page).first().waitFor()
  expect(await photos(page).count()).toBe(2)

  await photos(page).first().tap()
  await see(page, '1 / 2')
  await move(page, [
    [320, 420],
    [60, 420],
  ])
  await see(page, '2 / 2')
  const picture = page.locator('.adm-image-viewer-image-wrapper').last()
  const { width = 0 } = (await picture.boundingBox()) ?? {}
  await enlarge(page, picture, width * 1.5)
  // Start and end are the same point, so this is a tap. It has to close the picture even while it
  // is enlarged.
  await move(page, [
    [195, 420],
    [195, 420],
  ])
  await picture.waitFor({ state: 'hidden' })
  await page.close()
})

test('the way to one’s own feedback comes once the server has told where it leads', async () => {
  await app.park('fail', { match: 'GetByCode/YJFK', times: 1 })
  const page = await app.open({ path: '/my/setting/feedback', as: 'zhouyuan' })
  await button(page, '我的反馈').waitFor()
  // The page has asked again by itself after the first failure, without any tap.
  expect(await app.requests('Park/Catalogue/GetByCode/YJFK')).toHaveLength(2)
})

test('what was typed outlives the question before leaving and a look at a photo', async () => {
  const page = await app.open({ path: '/my', as: 'zhouyuan' })
  await openForm(page)
  const text = page.getByPlaceholder('如果您对我们')
  await text.fill('写了一半')
  await button(page, '返回').tap()
  await see(page, '当前信息未提交，是否继续退出？')
  await tap(page, '取消')
  const question = page.getByText('当前信息未提交，是否继续退出？')
  await question.waitFor({ state: 'hidden' })
  // The phone's back key asks as well, and takes the question away.
  await page.goBack()
  await question.waitFor()
  // The first step back raised the question; this one answers it by staying on the form.
  await page.goBack()
  await question.waitFor({ state: 'hidden' })
  expect(await text.inputValue()).toBe('写了一半')
  // The upload renews the token by itself.
  await app.park('expireTokens', {})
  await page.getByLabel('添加图片').setInputFiles([photo('a.svg', 'room-talk')])
  await photos(page).tap()
  await see(page, '1 / 1')
  await page.goBack()
  await page.getByText('1 / 1').waitFor({ state: 'hidden' })
  expect(await text.inputValue()).toBe('写了一半')
  // The first attempt met the expired token and the second followed its renewal. The person sees
  // no failure.
  await expect.poll(() => sent('File/Index/UploadChunk')).toHaveLength(2)
  expect(await page.getByText('上传失败').count()).toBe(0)
  await page.goBack()
  await tap(page, '退出')
  await see(page, '退出登录')
  await page.close()
})

test('the iOS phone sends a smaller copy, once', async () => {
  const page = await app.open({ path: '/my', as: 'zhouyuan', system: 'ios' })
  await openForm(page)
  // At three bytes a pixel the file has 2400 × 1200 × 3 + 54 = 8640054 bytes, so a result below 1
  // MB proves that it was made smaller.
  await page.getByLabel('添加图片').setInputFiles(file('IMG_1.bmp', bitmap(2400, 1200)))
  await expect.poll(() => sent('File/Index/UploadChunk')).toHaveLength(1)
  const [copy] = await sent('File/Index/UploadChunk')
  expect(copy?.name).toBe('IMG_1.jpg')
  // The size travels as text. If it were missing, `Number` would give NaN and the comparison would
  // fail.
  expect(Number(copy?.size)).toBeLessThan(MB)
  await page.close()
})

test('a photo that could not be uploaded or bound gets there by another try', async () => {
  const page = await app.open({ path: '/my', as: 'zhouyuan' })
  await openForm(page)
  await app.park('fail', { match: 'UploadChunk', status: 500, times: 1 })
  await page.getByLabel('添加图片').setInputFiles([photo('a.svg', 'room-talk')])
  await see(page, '上传失败')
  await page.getByText('功能需求').tap()
  await page.getByPlaceholder('如果您对我们').fill('希望能看到班车时刻表')
  await button(page, '确认提交').tap()
  // A photo in a failed state stops the sending, whereas one that is still going up does not.
  await hear(page, '有1个文件没有上传成功')
  expect(await sent('WorkOrder/Index/Post')).toHaveLength(0)

  // The new upload is held so that the form can be sent and left before the photo is through.
  const letUploads = await hold(page, /UploadChunk/)
  await button(page, '重新上传第1张图片').tap()
  await app.park('fail', { match: 'File/Picture/Post', errmsg: '存储空间不足', times: 1 })
  await button(page, '确认提交').tap()
  await see(page, '退出登录')
  letUploads()
  await see(page, '存储空间不足')
  // The form is gone by now, so the failed binding is reported on the page beneath it.
  expect(await sent('File/Picture/Post')).toHaveLength(1)
  await app.park('fail', { match: 'File/Picture/Post', errmsg: '存储服务维护中', times: 1 })
  await tap(page, '重试')
  // The question comes back until it has worked.
  await see(page, '存储服务维护中')
  expect(await sent('File/Picture/Post')).toHaveLength(2)
  await tap(page, '重试')
  await hear(page, '附件已保存')
  expect(await sent('File/Picture/Post')).toHaveLength(3)
  // Three tries at the binding, yet the feedback itself was sent once.
  expect(await sent('WorkOrder/Index/Post')).toHaveLength(1)
  await page.close()
})

/** The plainest of picture formats, grey and large. */
function bitmap(width: number, height: number): Buffer {
  // 54 bytes of headers and three for each pixel. Rows in this format are padded to a multiple of
  // four bytes, which is not done here, so the width has to be divisible by four.
  const size = 54 + width * height * 3
  const file = Buffer.alloc(size, 0x99)
  // The headers are cleared first, as the fields not set below have to be zero, among them the one
  // for compression.
  file.fill(0, 0, 54).write('BM')
  file.writeUInt32LE(size, 2)
  // The offset at which the pixels begin, followed by the length of the second header, the size of
  // the picture, one plane and 24 bits a pixel.
  file.writeUInt32LE(54, 10)
  file.writeUInt32LE(40, 14)
  file.writeInt32LE(width, 18)
  file.writeInt32LE(height, 22)
  file.writeUInt16LE(1, 26)
  file.writeUInt16LE(24, 28)
  return file
}

test('a page that could not be loaded without a network comes with it, and typed text beneath stays', async () => {
  const page = await app.open({ path: '/my', as: 'zhouyuan' })
  await openForm(page)
  await page.getByPlaceholder('如果您对我们').fill('希望能看到班车时刻表')
  await page.context().setOffline(true)
  await button(page, '我的反馈').tap()
  await see(page, '页面加载失败，请检查网络')
  await tap(page, '重新加载')
  // Trying again while still offline gives a message and leaves the button in place for the next
  // try.
  await hear(page, '网络连接失败，请稍后重试')
  await page.context().setOffline(false)
  await tap(page, '重新加载')
  await page.getByText('待受理').first().waitFor()
  await page.goBack()
  expect(await page.getByPlaceholder('如果您对我们').inputValue()).toBe('希望能看到班车时刻表')
})

test('the form does without its catalogue until it is sent', async () => {
  await app.park('fail', { match: 'GetByCode/YJFK', drop: true })
  const page = await app.open({ path: '/my/setting/feedback', as: 'zhouyuan' })
  await expect.poll(() => page.getByPlaceholder('手机号码').inputValue()).toBe('138 0013 8001')
  await page.getByText('功能需求').tap()
  await page.getByPlaceholder('如果您对我们').fill('希望能看到班车时刻表')
  await button(page, '确认提交').tap()
  await hear(page, '网络连接失败，请稍后重试')
  expect(await page.getByPlaceholder('如果您对我们').inputValue()).toBe('希望能看到班车时刻表')
  // Zero times lifts the fault, which had no limit until now.
  await app.park('fail', { match: 'GetByCode/YJFK', times: 0 })
  await button(page, '确认提交').tap()
  await hear(page, '提交成功,请至我的反馈中关注最新状态！')
  // The first try stopped at the catalogue, so no feedback had been sent by it.
  expect(await sent('WorkOrder/Index/Post')).toHaveLength(1)
})
