/*
 * Checks the paths of kept resources: a comma within the name must not shift room and type, and
 * type 5 or a missing value gives no path.
 */
import { expect, test } from 'vitest'
import { FollowType } from '@/services/interactive'
import { favoritePath } from './favoritePath'

test.each([
  ['听澜室,12,3', 'resource/room/3/detail/77/12/1'],
  ['A座,B座连廊广告位,12,4', 'resource/position/4/detail/77/12/1'],
  ['B2车位,12,5', undefined],
  [undefined, undefined],
])('a resource kept as %s', (BindTableValue, path) =>
  expect(
    favoritePath({ BindTableName: 'KXResource', BindTableID: 77, BindTableValue, FollowType: FollowType.Favorite }),
  ).toBe(path),
)
