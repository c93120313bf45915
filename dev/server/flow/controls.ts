import type { CheckInApplication } from '../../../src/services/checkin'
import { reviewProject } from '../checkin'
import { get, post } from '../core/route'
import { listEnrolled, reviewInstitution } from '../enrolment'
import { decideOnJobApply } from '../job'
import type { Store } from '../seed'
import type { StoredInstitution } from '../seed/market'
import { type StaffDeed, actAsStaff } from './staff'

function act(store: Store, deed: StaffDeed) {
  const answer = actAsStaff(store, deed)
  listEnrolled(store)
  return answer
}

/**
 * What the park's staff do, from tests or by hand: in a browser, "/park/__dev/staff" names what can be done with the
 * latest application, and "/park/__dev/staff?route=退回&reason=缺少合伙协议" does it. `order` names another one.
 */
export const staffControls = [
  get('__dev/staff', ({ store, query }) => {
    const [order, route, reason, reply] = ['order', 'route', 'reason', 'reply'].map(name => query.text(name))
    return act(store, { order, route, reason, reply })
  }),
  post<StaffDeed>('__dev/staff', ({ store, body }) => act(store, body)),
  post<Partial<StoredInstitution>>('__dev/reviewInstitution', ({ store, body }) => reviewInstitution(store, body)),
  post<Parameters<typeof decideOnJobApply>[1]>('__dev/decideOnJobApply', ({ store, body }) =>
    decideOnJobApply(store, body),
  ),
  post<Partial<CheckInApplication>>('__dev/reviewProject', ({ store, body }) => reviewProject(store, body)),
]
