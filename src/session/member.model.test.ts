/*
 * Drives the member model by dispatch, with fake timers and a stubbed fetch, and judges it mainly
 * by the requests that reach the stub. The tests steer the answers through the variables below,
 * which are reset before each one. The model keeps its own state at module level, so each test
 * ends by signing out and letting the refresh window run out.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { authProvider, customEvent, dispatch, logout } from '@/corekit'
import type { Member } from '@/services/member'
import './member.model'

let requests: string[]
/** Answers wait for it, where a test wants that. */
let gate: Promise<unknown>
let isBroken: boolean
let IsValid: boolean | undefined

beforeEach(() => {
  vi.useFakeTimers()
  requests = []
  gate = Promise.resolve()
  isBroken = false
  IsValid = undefined
  localStorage.setItem('ParkID', '7')
  Object.assign(window, { server: { url: 'https://park.test/' } })
  vi.stubGlobal('fetch', async (address: string, init: RequestInit) => {
    // The token doubles as the user's id: token 1 gives member 1001, token 2 gives 1002, so a test
    // sees whose answer arrived.
    const uid = Number(new Headers(init.headers).get('Authorization')?.replace('Bearer ', ''))
    const { pathname, search } = new URL(address)
    const path = pathname.slice(1) + search
    // Answered before it is recorded, so the user lookup never counts in requests, nor does it
    // wait for the gate or fail.
    if (path.includes('GetCurrentUser')) return Response.json({ ID: uid })
    requests.push(path)
    const status = isBroken ? 500 : 200
    await gate
    if (path.startsWith('Loyalty')) return Response.json({ PersonalSetID: uid })
    // An undefined IsValid is dropped from the JSON, so the entry arrives as one that is still
    // waiting.
    return Response.json({ ID: uid + 1000, AccountID: uid, Certify: [{ ID: 5, ParkID: 7, IsValid }] }, { status })
  })
  authProvider.refreshToken({ access_token: '1', uid: 1 })
})

afterEach(async () => {
  logout()
  // The time in which the next test would find the member refreshed.
  await vi.advanceTimersByTimeAsync(10_000)
  // Not before the timers have run: the timeout that closes the window lives on the fake clock,
  // and without it the window would stay open for the next test.
  vi.useRealTimers()
})

/** Looks the member up and gives its id. */
async function look(): Promise<number | undefined> {
  let id: number | undefined
  await dispatch({ type: 'member/getCurrentMemberInfo', callback: (member?: { ID: number }) => void (id = member?.ID) })
  return id
}
const later = (ms: number) => vi.advanceTimersByTimeAsync(ms)

test('the member is read at most once in three seconds, and again after an event that empties the store', async () => {
  expect(await Promise.all([look(), look()])).toEqual([1001, 1001])
  await later(1000)
  await look()
  expect(requests).toHaveLength(1)
  // 4000 ms after the first lookup its window of 3000 is closed, so the next one drops the member
  // and reads again.
  await later(3000)
  await look()
  expect(requests).toHaveLength(2)
  customEvent.emit('clearCache')
  await look()
  expect(requests).toHaveLength(3)
  await dispatch({ type: 'member/refresh' })
  expect(requests).toHaveLength(4)
})

test('somebody certified needn’t wait for the member, others may have been passed meanwhile', async () => {
  const isEnough = (member?: Member) => member?.Certify?.[0]?.IsValid === true
  const find = () => dispatch({ type: 'member/findMember', isEnough, callback: () => undefined })
  const other = vi.fn()
  const stop = customEvent.on('company', other)
  await find()
  await later(4000)
  // The passed companies go from an empty text to "7/undefined", as the stub sends no CompanyID.
  // That difference emits "company"; the first read had nothing to compare with.
  IsValid = true
  await find()
  expect(requests).toHaveLength(2)
  // Whoever keeps something of the company drops it then.
  expect(other).toHaveBeenCalledOnce()
  stop()
  await later(4000)
  await find()
  expect(requests).toHaveLength(2)
})

test('after a failure the next lookup asks again', async () => {
  isBroken = true
  await expect(look()).rejects.toMatchObject({ status: 500 })
  isBroken = false
  // The window is still open here, but no member was stored, and that alone leads to a new read.
  expect(await look()).toBe(1001)
})

test('lookups that begin long after each other share an answer that takes still longer', async () => {
  let open = () => {}
  gate = new Promise<void>(resolve => (open = resolve))
  const lookups = [look()]
  // The window has closed, yet the read under way is still held, so the next lookup joins it
  // instead of dropping it.
  await later(4000)
  lookups.push(look())
  await later(4000)
  lookups.push(look())
  open()
  expect(await Promise.all(lookups)).toEqual([1001, 1001, 1001])
  expect(requests).toHaveLength(1)
})

test('an answer for somebody who has signed out reaches nobody', async () => {
  let open = () => {}
  gate = new Promise<void>(resolve => (open = resolve))
  const first = look()
  // Lets the first lookup get as far as its request, which the gate then holds across the change
  // of person.
  await later(0)
  logout()
  authProvider.refreshToken({ access_token: '2', uid: 2 })
  const second = look()
  open()
  await expect(first).rejects.toThrow('登录已失效')
  expect(await second).toBe(1002)
  logout()
  expect(await look()).toBeUndefined()
})

test('point sets are read once for each park', async () => {
  const ask = (parkID?: number) => dispatch({ type: 'member/getUserLoyalty', parkID })
  const asked = () => requests.filter(path => path.startsWith('Loyalty')).map(path => path.split('parkID=')[1])
  // No park means the current one, 7, so the call with 7 finds its answer kept and only 12 asks
  // anew.
  await ask()
  await ask(7)
  await ask(12)
  await ask()
  expect(asked()).toEqual(['7', '12'])
  customEvent.emit('load')
  await ask()
  expect(asked()).toEqual(['7', '12', '7'])
})
