/*
 * Checks that a change of person leaves no data of the previous one behind, neither in the user
 * state nor in the local storage. A fake server answers according to the token of each request,
 * and a promise can hold its answers back, so that a sign-in can happen while a request is still
 * under way.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { app, authProvider, dispatch, logout, type StateOf } from '@/corekit'
import { signIn } from './signIn'
import '@/session/user.model'

const ana = { access_token: '1', uid: 1 }
const bo = { access_token: '2', uid: 2 }

let user: StateOf<'user'> | undefined
// State is read here through an effect, which copies the user out into a variable of the test.
app.model({ namespace: 'test', shared: true, state: {}, effects: { look: (_, fx) => void (user = fx.select('user')) } })
/**
 * Works without awaiting because the effect has no asynchronous step before it assigns `user`.
 */
const look = () => {
  void dispatch({ type: 'test/look' })
  return user
}

/** The server answers when this has ended. */
let silence: Promise<void>

beforeEach(() => {
  logout()
  localStorage.clear()
  silence = Promise.resolve()
  Object.assign(window, { server: { url: 'https://park.test/' } })
  vi.stubGlobal('fetch', async (address: string, init: RequestInit) => {
    // It knows people by their token.
    const ID = Number(new Headers(init.headers).get('Authorization')?.replace('Bearer ', ''))
    // The ID is read from the header before this wait, so a delayed answer still belongs to
    // whoever asked: 'Bearer 2' gives ID 2 even if the token changes meanwhile.
    await silence
    if (address.includes('GetEdit')) return new Response(JSON.stringify({ Account: { ID, Email: `${ID}@park.test` } }))
    return new Response(JSON.stringify(address.includes('UserProfile') ? { Image: `${ID}.png` } : { ID }))
  })
})

test('whoever signs in while the account of somebody else is being loaded sees only the own one', async () => {
  let speak = () => {}
  // A promise runs its executor at once, so `speak` already releases the answers when the loading
  // begins.
  silence = new Promise(resolve => (speak = resolve))
  authProvider.refreshToken(ana)
  const callback = vi.fn()
  const loading = dispatch({ type: 'user/getCurrentUserFullInfo', callback })
  signIn(bo)
  speak()
  await loading
  expect(callback.mock.calls).toEqual([[{ ID: 2 }]])
  // The sign-in does not wait for the requests it starts, hence the polling.
  await vi.waitFor(() => expect(look()).toEqual({ ID: 2, Email: '2@park.test', avatar: { Image: '2.png' } }))
})

test('a sign-out leaves nothing of the person, but the park', async () => {
  signIn(ana)
  await dispatch({ type: 'user/getCurrentUser' })
  expect(look()).toEqual({ ID: 1 })
  const stored = ['allscenes', 'CompanyID', 'MyOrderHistory', 'ParkID', 'HasGetNearPark']
  for (const key of stored) localStorage.setItem(key, '1')
  // This one comes from below, when the server no longer renews the token.
  logout()
  expect(look()).toEqual({})
  expect(Object.keys(localStorage).sort()).toEqual(['HasGetNearPark', 'ParkID'])
})
