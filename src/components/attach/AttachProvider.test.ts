/*
 * Runs the real `AttachProvider` with its limits and its chunking against a spied file service.
 * `uploadChunk` puts each request into `pieces` and leaves it open, so a test decides when a piece
 * is answered or fails, and in which order. Requests go out only after some promises have
 * resolved, hence the pause between a choice or an answer and the next look at `pieces`.
 * `beforeEach` empties `pieces`, so its indexes count from 0 in each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { ServiceError, toast } from '@/corekit'
import { fileService, type AttachRecord, type UploadedFile } from '@/services/file'
import { AttachProvider, type AttachOptions } from './AttachProvider'

const MB = 1024 * 1024

const said = vi.spyOn(toast, 'fail').mockReturnValue()
/**
 * These two spies still call the real service unless a test or `beforeEach` gives them a result.
 */
const saved = vi.spyOn(fileService, 'post')
const listed = vi.spyOn(fileService, 'getAll')
/** Every piece that went out, with what ends its request. */
let pieces: {
  form: FormData
  signal?: AbortSignal
  answer: (file?: UploadedFile) => void
  fail: (error?: Error) => void
}[]

beforeEach(() => {
  // Forgets the calls but keeps the mocked results, so `toast.fail` stays silent.
  vi.clearAllMocks()
  saved.mockResolvedValue(true)
  pieces = []
  vi.spyOn(fileService, 'uploadChunk').mockImplementation(
    (_, form, { signal }) =>
      new Promise((resolve, reject) => {
        // Without this a removed file's upload would never end, and a `saveAttach` that waits for
        // it would hang.
        signal?.addEventListener('abort', reject)
        pieces.push({ form, signal, answer: resolve, fail: (error = new Error('broken')) => reject(error) })
      }),
  )
})

const group = (options: AttachOptions = {}) =>
  new AttachProvider(() => ({ tableName: 'KXServiceOrder', ...options }), fileService)

function file(name: string, size = 1000, type = 'image/jpeg'): File {
  // The fixed `lastModified` makes two files of one name and size count as the same file.
  const made = new File([], name, { type, lastModified: 1 })
  // The file is really empty; an own property hides the inherited `size`, so limits and piece
  // counts see big files without the memory.
  Object.defineProperty(made, 'size', { value: size })
  return made
}
const choose = (provider: AttachProvider, ...files: File[]) => provider.add(files.map(file => ({ file })))
const names = (provider: AttachProvider) => provider.files.map(({ name }) => name)
/**
 * A timer fires after the promise callbacks already queued. Under fake timers it would never fire,
 * so those tests advance the clock instead.
 */
const settle = () => new Promise(resolve => setTimeout(resolve))
const stored = (ID: number, FileName: string) =>
  ({ ID, FileName, FileSize: 1, Url: '', Ext: '' }) satisfies AttachRecord

// Each row has the files, the options, the last toast and the names taken. In the second, b would
// bring the group to 12 MB of 10, while c still fits beside a. Too many files are refused as a
// whole, before any is looked at.
test.each<[string, File[], AttachOptions, string | undefined, string[]]>([
  ['one too large', [file('a', 12 * MB + 1), file('b')], {}, '文件大小超过限制！', ['b']],
  [
    'together too large',
    [file('a', 6 * MB), file('b', 6 * MB), file('c')],
    { fileSizeLimit: 10 * MB },
    '文件大小超过限制！',
    ['a', 'c'],
  ],
  ['chosen twice', [file('a'), file('a'), file('b')], {}, '该文件已经存在！', ['a', 'b']],
  [
    'of the wrong type',
    [file('a.txt', 9, 'text/plain'), file('b')],
    { accept: 'image/*,.pdf' },
    '文件类型错误！',
    ['b'],
  ],
  ['of a named ending', [file('a.PDF', 9, '')], { accept: 'image/*,.pdf' }, undefined, ['a.PDF']],
  ['too many', [file('a'), file('b'), file('c')], { fileNumLimit: 2 }, '文件数量超过限制！', []],
])('a file that is %s', (_, files, options, refusal, taken) => {
  const provider = group(options)
  choose(provider, ...files)
  expect(names(provider)).toEqual(taken)
  expect(said.mock.lastCall?.[0]).toBe(refusal)
})

// 11 MB in pieces of 5 MB makes three; only the last answer carries an ID.
test('a large file goes up in pieces, one after the other', async () => {
  const provider = group()
  choose(provider, file('video', 11 * MB))
  await settle()
  pieces[0]?.answer()
  await settle()
  pieces[1]?.answer()
  await settle()
  pieces[2]?.answer({ ID: 7, Url: 'x' })
  await settle()
  expect(pieces.map(({ form }) => [form.get('chunk'), form.get('chunks')])).toEqual([
    ['0', '3'],
    ['1', '3'],
    ['2', '3'],
  ])
  expect(provider.files[0]).toMatchObject({ ID: 7, percentage: undefined })
})

/**
 * The missing status marks a request that got no answer.
 */
const NO_ANSWER = new ServiceError('网络连接失败，请稍后重试')
const REFUSED = new ServiceError('服务器繁忙，请稍后重试', { status: 500 })

test('a piece that got no answer goes out again; one that was refused waits for a tap', async () => {
  vi.useFakeTimers()
  const provider = group()
  choose(provider, file('a'))
  await vi.advanceTimersByTimeAsync(0)
  pieces[0]?.fail(NO_ANSWER)
  await vi.advanceTimersByTimeAsync(1000)
  expect(provider.isInProgress).toBe(true)
  pieces[1]?.fail(REFUSED)
  // Long enough for a repeat to show up, if there were one.
  await vi.advanceTimersByTimeAsync(9000)
  expect(pieces).toHaveLength(2)
  expect(provider.lostCount).toBe(1)

  provider.tryAgain(provider.files[0]!)
  await vi.advanceTimersByTimeAsync(0)
  pieces[2]?.answer({ ID: 7, Url: 'x' })
  await vi.advanceTimersByTimeAsync(0)
  vi.useRealTimers()
  expect(provider.lostCount).toBe(0)
  expect(provider.files).toMatchObject([{ name: 'a', ID: 7 }])
})

test('a file whose last answer was lost goes up once more, since its last piece alone makes none', async () => {
  vi.useFakeTimers()
  const provider = group()
  choose(provider, file('video', 6 * MB))
  await vi.advanceTimersByTimeAsync(0)
  pieces[0]?.answer()
  await vi.advanceTimersByTimeAsync(0)
  pieces[1]?.fail(NO_ANSWER)
  await vi.advanceTimersByTimeAsync(1000)
  // The second pass through the file starts here: both pieces are through, yet no answer had an
  // ID. It ends at piece 0, whose answer has one.
  pieces[2]?.answer()
  await vi.advanceTimersByTimeAsync(0)
  // The server has kept the last piece, and needs no more than this one.
  pieces[3]?.answer({ ID: 7, Url: 'x' })
  await vi.advanceTimersByTimeAsync(0)
  vi.useRealTimers()
  expect(pieces.map(({ form }) => form.get('chunk'))).toEqual(['0', '1', '1', '0'])
  expect(provider.files[0]?.ID).toBe(7)
})

test('files that couldn’t be bound are bound when they are saved once more', async () => {
  const provider = group({ tableId: 42 })
  choose(provider, file('a'))
  await settle()
  pieces[0]?.answer({ ID: 7, Url: 'x' })
  await settle()
  // The uploaded file keeps its ID when binding fails, so the second save sends it again without a
  // new upload.
  saved.mockRejectedValueOnce(REFUSED)
  await expect(provider.saveAttach()).rejects.toBe(REFUSED)
  expect(await provider.saveAttach()).toBe(true)
  expect(saved.mock.lastCall?.[0]).toMatchObject({ BindTableID: 42, AddIDs: [7] })
})

test('a save waits for what is on its way, leaves out what was removed, and tells of what was lost', async () => {
  const uploadSuccess = vi.fn()
  const provider = group({ uploadSuccess })
  choose(provider, file('a'), file('b'), file('c'))
  await settle()
  // Not awaited yet: it has to be pending while one file is removed and another fails.
  const end = provider.saveAttach('42')
  provider.remove(provider.files[1]!)
  pieces[2]?.fail()
  await settle()
  expect(pieces[1]?.signal?.aborted).toBe(true)
  expect(saved).not.toHaveBeenCalled()
  pieces[0]?.answer({ ID: 7, Url: 'x' })
  // What arrived is bound first; only then does the save reject because of c.
  await expect(end).rejects.toMatchObject({ errmsg: '有1个文件没有上传成功' })
  expect(saved.mock.lastCall?.[0]).toMatchObject({ BindTableID: '42', AddIDs: [7], DeleteIDs: [] })
  expect(provider.files.map(({ name, isError }) => [name, isError])).toEqual([
    ['a', undefined],
    ['c', true],
  ])
  expect(uploadSuccess).toHaveBeenLastCalledWith([7])

  // Saving again also retries c, which sends the fourth piece.
  const again = provider.saveAttach('42')
  await settle()
  pieces[3]?.answer({ ID: 8, Url: 'y' })
  expect(await again).toBe(true)
  expect(saved.mock.lastCall?.[0]).toMatchObject({ AddIDs: [7, 8] })
  provider.remove(provider.files[0]!)
  expect(uploadSuccess).toHaveBeenLastCalledWith([8])
})

test('only the latest list of a record counts, and what was chosen meanwhile stays', async () => {
  const provider = group()
  // Replaced as soon as the promise below is made; it lets the first list arrive after the second.
  let answerFirst: (records: AttachRecord[]) => void = () => undefined
  listed.mockReturnValueOnce(new Promise(resolve => (answerFirst = resolve)))
  const first = provider.loadAttach(1)
  choose(provider, file('new'))
  listed.mockResolvedValueOnce([stored(3, 'old')])
  await provider.loadAttach(2)
  answerFirst([stored(4, 'older')])
  await first
  expect(names(provider)).toEqual(['old', 'new'])
})

test('a group for one file gives up the old one', async () => {
  listed.mockResolvedValueOnce([stored(3, 'old')])
  const provider = group({ multiple: false, tableId: 1 })
  // Without an id it reads the record of `tableId`. The old file must be listed before the choice,
  // or its ID 3 couldn't get into `DeleteIDs`.
  await provider.loadAttach()
  choose(provider, file('new'))
  await settle()
  pieces[0]?.answer({ ID: 7, Url: 'x' })
  await provider.saveAttach()
  expect(saved.mock.lastCall?.[0]).toMatchObject({ BindTableID: 1, AddIDs: [7], DeleteIDs: [3] })
})
