import type { FollowRecord } from '@/services/interactive'

const PATHS: Partial<Record<string, (id: FollowRecord['BindTableID']) => string>> = {
  KXPolicy: id => `policydetail/${id}`,
  STDActivity: id => `activityDetail/${id}`,
  STDTopic: id => `topic/${id}`,
  STDArticle: id => `articleDetail/${id}`,
  KXInstitution: id => `detail/${id}/1`,
  KXServiceProduct: id => `productdetail/${id}/1`,
}

/** Resources that are booked by the half hour, and those booked by the day or month. */
const AREAS: Partial<Record<string, string>> = { 3: 'room', 6: 'room', 2: 'position', 4: 'position' }

/** The page of a favourite, beneath the list; nothing for a kind of resource that has none. */
export function favoritePath({ BindTableName, BindTableID, BindTableValue, FollowType }: FollowRecord) {
  const path = PATHS[BindTableName]
  if (path) return path(BindTableID)
  // Behind the name of the room, which may hold commas itself.
  const [roomID, type = ''] = (BindTableValue ?? '').split(',').slice(-2)
  const area = AREAS[type]
  return area && `resource/${area}/${type}/detail/${BindTableID}/${roomID}/${FollowType}`
}
