/*
 * Puts writes of an HttpService through refusals, lost answers and outages, then checks what
 * people read, how many notes the server holds and what the watcher of writes was told. Requests
 * end in a stubbed `fetch` that keeps `notes` itself and takes the next of `fates` for each write
 * that gets through, while looks are answered by `lookStatus`. Time is faked, so whatever waits
 * for a timer goes on only when a test moves the clock; `attempt` plays one tap and the 31 seconds
 * after it. The variables below are shared by all tests, and `beforeEach` resets most of them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { formatDate } from '../format/date'
import { toast } from '../overlay/toast'
import { waitAtButton } from '../waiting'
import { authProvider, logout } from './authProvider'
import { HttpService } from './httpService'
import { pause } from './insist'
import { watchWrites } from './sending'
import { ServiceError } from './serviceError'

/** What becomes of one request. The server may have carried out what it gives no answer to. */
type Fate = 'answered' | 'refused' | 'lost' | 'lost on the way' | 'silent'

interface Note {
  ID: number
  text: string
  date: string
}

let notes: Note[]
/**
 * Used up from the front, one by each write that gets through; once the list is empty, writes are
 * answered.
 */
let fates: Fate[]
/** With which status the server answers a look. */
let lookStatus: number
/** Whether answers tell the id of the new note. */
let isNamed: boolean
/** Milliseconds for which nothing gets through once an answer was lost, and when that ends. */
let gap: number
let networkBack: number
/** Minutes by which the server's clock and the times that it writes are ahead of the phone's. */
let ahead: { clock: number; zone: number }

const timeOf = (minutes: number) => formatDate(new Date(Date.now() + minutes * 60_000), 'yyyy-MM-dd hh:mm:ss')

class NoteService extends HttpService {
  /** Names the new note, as the park's server does. */
  write(text: string) {
    // The look takes the same way through `fetch` as any request, so an outage or a bad
    // `lookStatus` hits it too. The text alone can't tell a new note from the older one that says
    // the same; that is left to `isRecent`.
    const find = async (isRecent: (date: string) => boolean) => {
      const all = await this.httpGet<Note[]>('GetAll')
      return all.filter(note => note.text === text && isRecent(note.date)).map(({ ID }) => ID)
    }
    return this.httpPost<number>('Post', { text }, { lookUp: { find, place: '我的便签' } })
  }

  rename(text: string) {
    return this.put(1, { text })
  }
}
/** Whether pages have to read anew what they show. */
let isSurprising: boolean
/** Whether the latest write may never get its answer. */
let isDoubtful: boolean
// Each new write clears the doubt of the one before. `isSurprising` changes only when a write
// ends, so a test that reads it after several tries has to reset it itself.
watchWrites(
  () => {
    isDoubtful = false
    return { doubt: () => void (isDoubtful = true), end: surprise => void (isSurprising = surprise) }
  },
  () => false,
)

let service: NoteService
/**
 * Not reset between tests: it numbers both the services' paths and the notes, so no test meets a
 * path or a new id that an earlier one has used.
 */
let lastID = 1

const said = vi.spyOn(toast, 'info').mockImplementation(() => undefined)

/** Somebody waits at the button that sends. */
let leave: () => void

beforeEach(() => {
  leave = waitAtButton()
  // Months count from 0, so this is 6 May, 10:00, and the first note is exactly one day old.
  vi.useFakeTimers({ now: new Date(2026, 4, 6, 10) })
  notes = [{ ID: 1, text: '浇花', date: '2026-05-05 10:00:00' }]
  fates = []
  lookStatus = 200
  isNamed = true
  gap = 0
  networkBack = 0
  ahead = { clock: 0, zone: 0 }
  said.mockClear()
  // Tries are remembered for the whole visit, by what was written.
  service = new NoteService(`Note/${++lastID}`)
  Object.assign(window, { server: { url: 'https://park.test/' } })
  vi.stubGlobal('fetch', async (_: string, { method, body }: RequestInit) => {
    // Comes before a fate is taken: a request during the outage fails when the outage ends and
    // uses up nothing. With a `gap` of 0 `networkBack` equals the present moment, so there is no
    // outage.
    if (Date.now() < networkBack) {
      // Phones notice late that nothing gets through.
      await pause(networkBack - Date.now())
      throw new TypeError('Failed to fetch')
    }
    // The header follows the server's clock alone, since it is in UTC; the dates in the notes are
    // shifted by the zone as well.
    const headers = { Date: new Date(Date.now() + ahead.clock * 60_000).toUTCString() }
    if (method === 'GET') return Response.json([...notes].reverse(), { headers, status: lookStatus })
    const fate = fates.shift() ?? 'answered'
    if (fate !== 'answered') networkBack = Date.now() + gap
    if (fate === 'refused') return Response.json({ errmsg: '便签已满' }, { status: 409 })
    if (fate === 'lost on the way') throw new TypeError('Failed to fetch')
    // From here on the note exists. That is the whole difference between "lost" and "lost on the
    // way", which look the same to the phone.
    const ID = ++lastID
    const date = timeOf(ahead.clock + ahead.zone)
    notes.push({ ID, ...(JSON.parse(body as string) as { text: string }), date })
    if (fate === 'lost') throw new TypeError('Failed to fetch')
    // An unnamed answer is a mere `true`, from which no record's name can be made.
    return fate === 'silent' ? new Promise(() => {}) : Response.json(isNamed ? ID : true)
  })
})

afterEach(() => {
  leave()
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

const DOUBT = '没有收到答复，可能已经提交，请先到“我的便签”查看'
const NO_NETWORK = '暂无网络，正在等待恢复'
const FAILED = '网络连接失败，请稍后重试'

/** What people read in the end; "完成" when the app goes on. */
async function attempt(text = '浇花'): Promise<string> {
  let end = '等待'
  service.write(text).then(
    () => (end = '完成'),
    (error: unknown) => (end = (error as ServiceError).errmsg),
  )
  // One second more than the patience of `insist`. The write isn't awaited, since it may stay
  // open, in which case the text is still "等待".
  await vi.advanceTimersByTimeAsync(31_000)
  return end
}

// Each of `ends` is one tap, and `written` counts the notes besides the first. When the look is
// refused with 404, the first tap stores a note and ends in doubt, and the second stores another:
// 2. With 500 the second tap sends nothing: 1.
test.each<[string, Fate, lookStatus: number, ends: string[], written: number]>([
  ['an answer', 'answered', 200, ['完成'], 1],
  ['a refusal is an answer', 'refused', 200, ['便签已满', '完成'], 1],
  ['lost, and found', 'lost', 200, ['完成'], 1],
  [
    'lost on the way: an older note that says the same is none of this try',
    'lost on the way',
    200,
    [FAILED, '完成'],
    1,
  ],
  ['lost, and nobody can look', 'lost', 500, [DOUBT, DOUBT], 1],
  ['silent, and found', 'silent', 200, ['完成'], 1],
  ['silent, and nobody can look', 'silent', 500, ['等待'], 1],
  ['lost, and the look is refused: people decide', 'lost', 404, [DOUBT, '完成'], 2],
])('%s', async (_, fate, status, ends, written) => {
  fates = [fate]
  lookStatus = status
  for (const end of ends) {
    isSurprising = false
    expect(await attempt()).toBe(end)
    // A failure that surely wrote nothing is no surprise; a doubt or a refusal is.
    expect(isSurprising).toBe(end === DOUBT || end === '便签已满')
  }
  expect(notes).toHaveLength(1 + written)
})

test('a further tap looks first, and goes on with what the earlier one has made', async () => {
  fates = ['lost']
  lookStatus = 500
  expect(await attempt()).toBe(DOUBT)
  lookStatus = 200
  expect(await attempt()).toBe('完成')
  expect(notes).toHaveLength(2)
})

test('the doubt about one write neither holds up another one nor ends with it', async () => {
  fates = ['lost']
  lookStatus = 500
  expect(await attempt('浇花')).toBe(DOUBT)
  expect(await attempt('施肥')).toBe('完成')
  expect(await attempt('浇花')).toBe(DOUBT)
  lookStatus = 200
  expect(await attempt('浇花')).toBe('完成')
  expect(notes.map(({ text }) => text)).toEqual(['浇花', '浇花', '施肥'])
})

// The second try's look finds the note of the first, which has the same text and is only 31
// seconds old, yet it must fail. Without a name, something other than the id has to tell them
// apart.
test.each([true, false])('what an earlier try has made doesn’t pass for that of a later one: named %s', async named => {
  isNamed = named
  fates = ['answered', 'lost on the way']
  expect(await attempt()).toBe('完成')
  expect(await attempt()).toBe(FAILED)
  expect(await attempt()).toBe('完成')
  expect(notes).toHaveLength(3)
})

// The clock stands still here, so the rejection may not depend on a timer. The second call writes
// at once: the first note, the lost one and this one make 3.
test.each([{}, undefined])('where nothing is looked up, people decide whether they send it again: %s', async lookUp => {
  class GuestNotes extends HttpService {
    write = () => this.httpPost('Post', { text: '浇花' }, { lookUp })
  }
  const guests = new GuestNotes('Guest/Index')
  fates = ['lost', 'answered']
  await expect(guests.write()).rejects.toMatchObject({ errmsg: '没有收到答复，可能已经完成，请稍后查看' })
  await guests.write()
  expect(notes).toHaveLength(3)
})

test('after half a minute without an answer people are told once where to look', async () => {
  fates = ['silent']
  lookStatus = 500
  expect(await attempt()).toBe('等待')
  await vi.advanceTimersByTimeAsync(120_000)
  expect(said.mock.calls.map(([text]) => text)).toEqual([DOUBT])
})

// The first tap is read at 31 seconds, within the outage of 45, and the second at 62, after it. A
// silent write brings no error, so no network message comes before the doubt.
test.each<[string, Fate, end: string]>([
  ['with what the server has made', 'lost', '完成'],
  ['also when the write itself stays without an answer', 'silent', '完成'],
  ['to say that it never got there', 'lost on the way', FAILED],
])('without a network the app looks on until it is back, %s', async (_, fate, end) => {
  fates = [fate]
  gap = 45_000
  expect(await attempt()).toBe('等待')
  expect(said.mock.calls.map(([text]) => text)).toEqual(fate === 'silent' ? [DOUBT] : [NO_NETWORK, DOUBT])
  // A tap meanwhile writes nothing of its own.
  expect(await attempt()).toBe(end)
  expect(notes).toHaveLength(end === FAILED ? 1 : 2)
})

test.each([
  ['the park lies in another time zone', { clock: 0, zone: -390 }, 'Asia/Shanghai'],
  ['the phone is in a zone a quarter of an hour off', { clock: 0, zone: 135 }, 'Asia/Kathmandu'],
  ['the phone’s clock is wrong', { clock: 137, zone: 0 }, 'Asia/Shanghai'],
])('where %s, it is the server’s time that tells what is new', async (_, given, zone) => {
  vi.stubEnv('TZ', zone)
  ahead = given
  // For the server this note is 45 minutes old. In the second case its date is 135 - 45 = 90
  // minutes ahead of the phone's, so by the phone's time it would pass for new.
  notes.push({ ID: 2, text: '浇花', date: timeOf(given.clock + given.zone - 45) })
  fates = ['lost on the way', 'lost']
  // Only answers to a GET carry the `Date` header here, so this one brings the server's time
  // before the first write.
  await service.getAll()
  expect(await attempt()).toBe(FAILED)
  expect(await attempt()).toBe('完成')
  expect(notes).toHaveLength(3)
})

// The first request fails at once, and one sent before 12 seconds are over fails when they are.
// The second fate is thus left for the first request after the outage.
test('a change does no harm twice, and goes out again until the network answers', async () => {
  fates = ['lost', 'answered']
  gap = 12_000
  const end = service.rename('施肥')
  expect(isDoubtful).toBe(false)
  await vi.advanceTimersByTimeAsync(1)
  expect(isDoubtful).toBe(true)
  await vi.advanceTimersByTimeAsync(15_000)
  await expect(end).resolves.toBeDefined()
  expect(fates).toEqual([])
  expect(said.mock.calls.map(([text]) => text)).toEqual([NO_NETWORK])
})

test('nobody hears of the network who waits for nothing', async () => {
  fates = ['lost', 'answered']
  gap = 12_000
  leave()
  const end = service.rename('施肥')
  await vi.advanceTimersByTimeAsync(16_000)
  await end
  // `afterEach` calls `leave` again, and this wait has already ended.
  leave = () => undefined
  expect(said).not.toHaveBeenCalled()
})

test('whoever waits long for an answer may still need what was typed', async () => {
  fates = ['silent']
  void service.write('浇花')
  await vi.advanceTimersByTimeAsync(9000)
  expect(isDoubtful).toBe(false)
  await vi.advanceTimersByTimeAsync(1000)
  expect(isDoubtful).toBe(true)
  expect(said).not.toHaveBeenCalled()
})

test('a full storage stops nothing', async () => {
  const keep = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  const end = await attempt()
  // Restored before the check, so that a failure here leaves no broken storage to the next tests.
  keep.mockRestore()
  expect(end).toBe('完成')
})

test.each([
  ['signs in', () => authProvider.refreshToken({ access_token: '2', uid: 2 })],
  ['has signed out', logout],
])('nothing goes out, nor is anything said, in the name of whoever %s while the network is away', async (_, change) => {
  authProvider.refreshToken({ access_token: '1', uid: 1 })
  fates = ['lost', 'answered']
  gap = 8000
  const end = expect(service.rename('施肥')).rejects.toMatchObject({ status: 401, silent: true })
  change()
  await vi.advanceTimersByTimeAsync(12_000)
  await end
  logout()
  // The fate that is left proves that the write wasn't sent a second time.
  expect(fates).toEqual(['answered'])
})
