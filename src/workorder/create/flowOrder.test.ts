/*
 * Checks the requests that flowOrder and visitorOrder build from one shared set of fixtures. The
 * builders read the account and the park from the session, not from their arguments, so both are
 * set up afresh before each test. That also undoes the logout in the first test.
 */
import { beforeEach, expect, test } from 'vitest'
import { authProvider, logout } from '@/corekit'
import type { TransitStateRequest } from '@/services/stateFlow'
import { flowOrder, visitorOrder } from './flowOrder'

const catalogue = { ID: 7014, CatalogName: '服务产品' }
const contact = { companyID: 301, companyName: '青屿', contactName: '林', contactMobile: '138', contactEmail: '' }
const linked = { BindTableName: 'KXServiceProduct', BindTableID: '12', PrincipalUser: '周远', PrincipalUserID: '9' }
const request = (...Controls: object[]) =>
  ({ StateID: 5, FormData: JSON.stringify({ Controls }) }) as TransitStateRequest

beforeEach(() => {
  authProvider.refreshToken({ access_token: 'a', uid: 1 })
  localStorage.setItem('ParkID', '7')
  localStorage.setItem('ParkName', '青屿湾')
})

const common = {
  ParkID: '7',
  CatalogueID: 7014,
  CatalogueName: '服务产品',
  Subject: '【服务产品】',
  CustomerID: 301,
  CustomerName: '青屿',
  PrincipalUserID: '9',
}
/**
 * flowOrder spreads the linked record without this field, since the common fields carry it
 * already.
 */
const { PrincipalUserID: _, ...link } = linked
const ofForm = { ...common, ...link, Sources: 'App', SourcesValue: 2, ParkName: '青屿湾' }

test('an order carries the person, the record that it is about and its form', () => {
  const state = request()
  expect(flowOrder({ catalogue, contact, linked, state })).toStrictEqual({ Order: ofForm, State: state })

  // From here isAnonymous holds, so the order gains an Inputer and the state its approvers.
  // Without a contact the customer fields are undefined, which toEqual takes as equal to absent.
  logout()
  const { Order, State } = flowOrder({ catalogue, contact: undefined, linked, state })
  expect(Order).toEqual({ ...ofForm, CustomerID: undefined, CustomerName: undefined, Inputer: '匿名提交' })
  expect(State).toEqual({ ...state, DefaultApprovers: [{ ID: 1, Name: 'System' }] })
})

// An empty HidValue, as in the second row, falls back to the contact's ID 301, while the typed
// name still replaces the contact's.
test.each<[string, object[], object]>([
  [
    'the company that the form names',
    [{ Value: '海岬', HidValue: '302' }],
    { CustomerID: '302', CustomerName: '海岬' },
  ],
  ['a company that was typed', [{ Value: '海岬', HidValue: '' }], { CustomerName: '海岬' }],
  ['the own company', [], {}],
])('a visit belongs to %s', (_, hosts, own) => {
  const state = request(...hosts.map(host => ({ ControlName: '受访企业名', ...host })))
  expect(visitorOrder({ catalogue, contact, linked, state })).toStrictEqual({
    Order: { ...common, ...own },
    State: state,
  })
})
