/*
 * Checks that roomQuery turns a list's own data and the choices of the filter drawer into the
 * query for the server. Each row names a filter and just the fields that it adds to, or changes
 * in, the query of a list without filters, so a surplus field fails as well as a lacking one.
 */
import { expect, test } from 'vitest'
import { chargeOptions, roomQuery, type RoomFilter } from './roomQuery'

const list = {
  resourceType: '3',
  pageIndex: 2,
  parkID: '1',
  start: '2026-12-23 14:00:00',
  end: '2026-12-23 15:00:00',
}
const plain = {
  ResourceType: '3',
  StartDate: list.start,
  EndDate: list.end,
  PageIndex: 2,
  Key: '',
  parkID: '1',
  IsFilterEffective: true,
  OrderBy: 'Resource.Sequence,Resource.InputTime desc',
}
/**
 * Only the value counts for the query; ID and name are filler.
 */
const tag = (TagValue: string) => ({ ID: 1, TagName: '', TagValue })

test.each<[string, RoomFilter, object]>([
  ['nothing chosen', { key: 'null', projectsItem: null, buildingItem: null, chargeItem: null }, {}],
  ['a search text', { key: '云帆' }, { Key: '云帆' }],
  [
    'places',
    { projectsItem: { ID: 5, ProjectName: '' }, buildingItem: { ID: 6, BuildingName: '' } },
    { ProjectID: 5, BuildingID: 6 },
  ],
  ['free rooms', { chargeItem: chargeOptions[0] }, { IsCharge: false }],
  ['five to eight persons', { capacityTag: tag('1') }, { MinCapacity: 5, MaxCapacity: 8 }],
  ['many persons', { capacityTag: tag('4') }, { MinCapacity: 20, MaxCapacity: null }],
  ['an unknown number of persons', { capacityTag: tag('5') }, {}],
  ['a tag without a value', { capacityTag: tag('') }, {}],
  ['equipment', { equipmentTag: tag('3') }, { TagIDs: '3' }],
])('%s', (_, filter, more) => expect(roomQuery(list, filter)).toEqual({ ...plain, ...more }))

// The text goes into the query as it stands, percent sign and slash included, although the filter
// has a key of its own.
test('the text of the address comes first', () => {
  expect(roomQuery({ ...list, addressKey: '50%/A' }, { key: '云帆' }).Key).toBe('50%/A')
})
