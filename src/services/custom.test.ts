/*
 * Tests that `CustomService` rejects paths leading out of their place before anything is sent, and
 * how it builds the addresses it does request. The mocked `fetch` answers with an empty list and
 * forgets its calls before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { CustomService } from './custom'

const fetch = vi.fn<(address: string) => Promise<Response>>(async () => new Response('[]'))

beforeEach(() => {
  Object.assign(window, { server: { url: 'https://park.test/api' } })
  vi.stubGlobal('fetch', fetch)
  fetch.mockClear()
})

// The encoded rows count once decoded: "..%2fadmin" becomes "../admin", and "..%5C../admin"
// becomes "../../admin".
test.each([
  ['https://evil.test', 'GetAll'],
  ['//evil.test', 'GetAll'],
  ['Customer/../../admin', 'GetAll'],
  ['..%2fadmin', 'GetAll'],
  ['Customer/Index', '..%5C../admin'],
])('a form can not send requests to %s %s', async (controller, action) => {
  await expect(new CustomService(controller).getCustom(action)).rejects.toMatchObject({ errmsg: '请求地址无效' })
  expect(fetch).not.toHaveBeenCalled()
})

test('a request with parameters is always a silent one', async () => {
  const service = new CustomService('Customer/Index')
  await service.getCustom('GetAll')
  // The caller's false loses, because the service sets its own flag after spreading the
  // parameters.
  await service.getCustom('GetAll', { key: '甲/乙', ignoreNetError: false })
  expect(fetch.mock.calls.map(([address]) => address)).toEqual([
    'https://park.test/api/Customer/Index/GetAll',
    'https://park.test/api/Customer/Index/GetAll?key=%E7%94%B2%2F%E4%B9%99&ignoreNetError=true',
  ])
})
