/*
 * Tests the upload ids and the addresses that the file services build as plain strings, without a
 * request.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { authProvider, logout } from '@/corekit'
import { filePictureService, fileService } from './file'

beforeEach(() => {
  Object.assign(window, { server: { url: 'https://park.test/api' } })
  logout()
})

test('upload ids differ even when clock and chance agree', () => {
  // With chance and clock fixed, only the service's counter can make the two ids differ.
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  vi.spyOn(Date, 'now').mockReturnValue(1_700_000_000_000)
  const [first, second] = [fileService.guid('attach'), fileService.guid('attach')]
  vi.restoreAllMocks()
  // 1,700,000,000,000 lies between 32^8 and twice that, so its base 32 text starts with 1.
  expect(first).toMatch(/^attach1[\da-v]+$/)
  expect(second).not.toBe(first)
  expect(fileService.guid()).toMatch(/^wu_/)
})

test('pictures are asked for at 512 pixels unless the caller says otherwise', () => {
  const query = { BindTableName: 'KXRoom', BindTableID: 7 }
  expect(filePictureService.getPictureSrc(query)).toBe(
    'https://park.test/api/File/Picture/GetPicture?BindTableName=KXRoom&BindTableID=7&FileWidth=512',
  )
  // The first call wrote 512 into `query`, which 320 replaces in this copy; 320 × 2 gives 640.
  const wide = { ...query, FileWidth: 320, width: 2 }
  expect(filePictureService.getPictureSrc(wide)).toContain('FileWidth=640')
  expect(wide.FileWidth).toBe(640)
})

test('addresses that are opened outside the requests carry the token', () => {
  authProvider.refreshToken({ access_token: 'a/b' })
  const root = 'https://park.test/api/File/Index'
  expect(fileService.getUploadUrl('wu_1')).toBe(`${root}/UploadChunk/wu_1`)
  // A missing upload id leaves its parameter empty, and the token's slash is encoded.
  expect(fileService.getDownloadUrl(undefined, { ID: 12 })).toBe(`${root}/Download/12?uploadID=&access_token=a%2Fb`)
  // `mark` takes precedence over `ID` in the path.
  expect(fileService.getDownloadUrl('u', { ID: 12, mark: 'm' })).toContain('/Download/m?uploadID=u&')
})
