import { expect, test } from 'vitest'
import { history } from '@/corekit'
import { addressWithPark } from './parkAddress'

test('a shared link names the park and the tab once, also when it is shared again', () => {
  localStorage.setItem('ParkID', '1')
  history.replace('/index/impression?isJTGK=1&parkid=2&tabindx=1')
  expect(addressWithPark({ tabindx: '0' })).toMatch(/#\/index\/impression\?isJTGK=1&parkid=1&tabindx=0$/)
  history.replace('/index/impression')
  expect(addressWithPark()).toMatch(/#\/index\/impression\?parkid=1$/)
})
