/*
 * Checks when the account services ask the server, when they reuse an answer, and that a change of
 * user separates the two. A fake `fetch` answers with the token it was sent as the name, so an
 * answer reveals in whose name it was requested. It also logs the requests, which lets the tests
 * count them, and `broken` makes it fail.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { authProvider, logout } from '@/corekit'
import { authorizationService, authorizationUserProfileService } from './authorization'
import { oauthMobileService, oauthService } from './oauth'

const ana = { access_token: 'ana', uid: 1 }
const bo = { access_token: 'bo', uid: 2 }

let requests: string[]
let broken: boolean

// The services are shared by the tests, so signing out first drops an account that the test before
// may have left behind.
beforeEach(() => {
  authorizationService.logout()
  requests = []
  broken = false
  Object.assign(window, {
    server: {
      url: 'https://park.test/',
      auth: { oauth2Url: 'OAuth2/Index' },
      apiKey: { apiKey: 'app', secret: 'a&b' },
    },
  })
  // The server answers with the name that the token stands for.
  vi.stubGlobal('fetch', async (address: string, init: RequestInit) => {
    // A request with ana's token gives `ana`; one without the header gives `nobody`.
    const name = new Headers(init.headers).get('Authorization')?.replace('Bearer ', '') ?? 'nobody'
    requests.push(`${name} ${address.replace('https://park.test/', '')}`)
    // `broken` is read at the time of the request, so a test can switch the failure on and off
    // midway.
    return new Response(JSON.stringify({ NickName: name }), { status: broken ? 500 : 200 })
  })
})

test('the account is asked for once, and not at all while nobody is signed in', async () => {
  expect(await authorizationService.getCurrentUser()).toEqual({})
  expect(await authorizationService.getEdit({ id: 1 })).toBeUndefined()
  expect(requests).toEqual([])

  authProvider.refreshToken(ana)
  // Two calls at once and a third after them make one request together; only `refreshCurrentUser`
  // brings the count to 2.
  const both = await Promise.all([authorizationService.getCurrentUser(), authorizationService.getCurrentUser()])
  expect(both).toEqual([{ NickName: 'ana' }, { NickName: 'ana' }])
  await authorizationService.getCurrentUser()
  expect(requests).toHaveLength(1)
  await authorizationService.refreshCurrentUser()
  expect(requests).toHaveLength(2)
})

// A rejected request must not be remembered as the account, or the second call would fail as well.
test('a failed request for the account is made again', async () => {
  authProvider.refreshToken(ana)
  broken = true
  await expect(authorizationService.getCurrentUser()).rejects.toThrow()
  broken = false
  expect(await authorizationService.getCurrentUser()).toEqual({ NickName: 'ana' })
})

// Both services sign in with the same token, so the count of 2 shows that the sign-in itself
// discards the account, not a difference between tokens.
test('each sign-in asks for the account anew', async () => {
  for (const service of [oauthService, oauthMobileService]) {
    service.refreshToken(ana)
    await authorizationService.getCurrentUser()
  }
  expect(requests).toHaveLength(2)
})

test('nobody gets what was asked for in the name of somebody else', async () => {
  authProvider.refreshToken(ana)
  // Asks through three different methods, so that the one that remembers its answer and the ones
  // that merely share running requests are covered together.
  const ask = async () => {
    const answers = await Promise.all([
      authorizationService.getCurrentUser(),
      authorizationService.getEdit({ id: 1 }),
      authorizationUserProfileService.getHeadImage(),
    ])
    return answers.map(answer => (answer as { NickName: string }).NickName)
  }
  const first = ask()
  // The rejection may come before the last line of the test awaits it; this handler keeps it from
  // being reported as unhandled, and `first` still rejects there.
  first.catch(() => undefined)
  // The sign-out of a token that could not be renewed comes from below and clears no service.
  logout()
  // Ana's requests were started before the sign-out, yet nobody is signed in now, so the account
  // has to be empty.
  expect(await authorizationService.getCurrentUser()).toEqual({})
  authProvider.refreshToken(bo)
  // Bo's calls must start requests of their own; joining those begun for ana would put `ana` among
  // the names.
  expect(await ask()).toEqual(['bo', 'bo', 'bo'])
  await expect(first).rejects.toThrow('登录已失效')
})

// Unlike the account, the head image isn't kept: two simultaneous calls make one request, and a
// later call makes the second.
test('requests under way are shared, finished ones are not', async () => {
  authProvider.refreshToken(ana)
  const getHeadImage = () => authorizationUserProfileService.getHeadImage()
  await Promise.all([getHeadImage(), getHeadImage()])
  expect(requests).toHaveLength(1)
  await getHeadImage()
  expect(requests).toHaveLength(2)
})

test('a code request goes out without a token and with nothing else that the caller holds', async () => {
  authProvider.refreshToken(ana)
  // The extra fields stand for a caller that passes its whole form; of these values, just
  // `username` may appear in the address.
  const form = { username: '13800138000', response_type: 'x', client_id: 'x', password: 'secret' }
  await oauthMobileService.getLoginCode(form)
  // The `&` in the configured value is escaped as `%26`, as it would otherwise begin a new
  // parameter. `response_type` and `client_id` are not the form's `x`, and `nobody` shows that
  // ana's token was left out.
  expect(requests).toEqual([
    'nobody OAuth2/Index/authorize?client_id=app&client_secret=a%26b&response_type=mobile&username=13800138000',
  ])
})
