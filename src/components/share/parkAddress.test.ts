/*
 * Checks the links that get shared: which park and tab their query names, and which base address
 * they start from.
 */
import { expect, test, vi } from 'vitest'
import { history, pageAddress } from '@/corekit'
import { addressWithPark } from './parkAddress'

test('a shared link names the park and the tab once, also when it is shared again', () => {
  localStorage.setItem('ParkID', '1')
  // The old `parkid=2` and `tabindx=1` are deleted before the new values are appended, so each
  // name occurs once and `isJTGK` stays in front.
  history.replace('/index/impression?isJTGK=1&parkid=2&tabindx=1')
  expect(addressWithPark({ tabindx: '0' })).toMatch(/#\/index\/impression\?isJTGK=1&parkid=1&tabindx=0$/)
  history.replace('/index/impression')
  expect(addressWithPark()).toMatch(/#\/index\/impression\?parkid=1$/)
})

test('shared links lead to the web edition where there is one', () => {
  history.replace('/index/impression?parkid=2')
  expect(pageAddress.linkTo()).toBe(window.location.href)
  // Stubbed only after the first expectation, which needs the page's own address as the base.
  vi.stubEnv('VITE_SHARE_ADDRESS', 'https://park.example/?Orvane_Share')
  expect(pageAddress.linkTo()).toBe('https://park.example/?Orvane_Share#/index/impression?parkid=2')
  vi.unstubAllEnvs()
})
