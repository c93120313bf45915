/*
 * Runs `saveProfile` and `readSaved` against a stubbed `fetch` that plays a small server holding
 * at most one personal record. Before each test the record, the request log and the chosen failure
 * are reset; the queue of saves inside the tested module is not, so the tests wait for their saves
 * to end. Most expectations compare the log, which shows both what was sent and in which order.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { authProvider, logout, ServiceError } from '@/corekit'
import type { Profile } from './fields'
import { readSaved, saveProfile } from './saveProfile'

const account = { ID: 7, NickName: '知夏' }

let requests: string[]
let record: { ID: number } | undefined
/**
 * The action that the server answers with status 500, such as "Policy/Index/SetUserPolicyTag";
 * undefined lets all succeed.
 */
let broken: string | undefined

beforeEach(() => {
  requests = []
  record = undefined
  broken = undefined
  vi.stubGlobal('fetch', async (address: string, { method }: RequestInit) => {
    // Keeps just the part like "Personal/Index/Post" of an address; an address without one gives
    // an empty action.
    const [, action = ''] = /([^/]+\/Index\/\w+)/.exec(address) ?? []
    // Each request stays open for 5 ms and is logged afterwards, so saves that overlapped would
    // show in the log.
    await new Promise(resolve => setTimeout(resolve, 5))
    requests.push(`${method} ${action}`)
    if (action === broken) return new Response('{"errmsg":"保存失败"}', { status: 500 })
    // Without a record the body is empty, as `JSON.stringify(undefined)` gives undefined.
    if (action === 'Personal/Index/GetByQuery') return new Response(JSON.stringify(record))
    if (action === 'Personal/Index/Post') record = { ID: 3 }
    return new Response('true')
  })
})

test('two quick saves create one personal record', async () => {
  const read = (): Profile => ({ account, personInfo: { Interests: '阅读' } })
  await Promise.all([saveProfile(read), saveProfile(read)])
  const writes = requests.filter(request => /^(POST|PUT) Personal/.test(request))
  // The first save looks for a record, finds none and posts, which sets ID 3; the second then
  // finds 3 and puts. Run side by side, both would find none and post twice.
  expect(writes).toEqual(['POST Personal/Index/Post', 'PUT Personal/Index/Put'])
})

test('what has not been read is not sent', async () => {
  await saveProfile(() => ({ account, otherInfoDetail: {} }))
  expect(requests).toEqual(['PUT Authorization/Index/PutAccount'])
})

test('a save fails when one part of it does, and the next one is not held up', async () => {
  broken = 'Policy/Index/SetUserPolicyTag'
  const read = (): Profile => ({ account, personInfo: {}, otherInfoDetail: {}, otherInfoDic: {} })
  await expect(saveProfile(read)).rejects.toThrow(ServiceError)
  // The record was created although the tags failed, as the parts are settled independently.
  expect(record).toBeDefined()
  broken = undefined
  await saveProfile(read)
})

test('what was read while a save began is read again', async () => {
  let names = ['知夏', '屿安']
  const reading = readSaved(async () => {
    const [name] = names
    await new Promise(resolve => setTimeout(resolve))
    return name
  })
  // Lets `readSaved` get past its wait and take the old name before the save below joins the
  // queue.
  await Promise.resolve()
  const save = saveProfile(() => ({ account }))
  // Dropping the first name stands for the change made by the save: a second read gives '屿安'.
  await save.then(() => (names = names.slice(1)))
  expect(await reading).toBe('屿安')
})

test('a save that still waits when somebody else signs in is dropped', async () => {
  authProvider.refreshToken({ access_token: '7', uid: 7 })
  const first = saveProfile(() => ({ account }))
  const second = saveProfile(() => ({ account }), new FormData())
  // The first one is on its way.
  await new Promise(resolve => setTimeout(resolve))
  // The first save has passed its check of the person and is still under way; the second, queued
  // for uid 7, now meets uid 8.
  authProvider.refreshToken({ access_token: '8', uid: 8 })
  await Promise.allSettled([first])
  await expect(second).rejects.toThrow(ServiceError)
  expect(requests).toEqual(['PUT Authorization/Index/PutAccount'])
  logout()
})
