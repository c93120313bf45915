/*
 * Lays out the facts of an activity as a list of terms, without state or requests of its own. The
 * address is a button that opens the map, and `isHeld` is handed through to its `Marquee`.
 */
import { Icon } from '@/components/icon/Icon'
import { gotoMap, Marquee } from '@/corekit'
import type { Activity } from '@/services/activity'
import { ActivityTimes } from './ActivityTimes'

/** Who invites, when and where, and how many have registered. `isHeld`: the address stands still. */
export function ActivityFacts({ activity, isHeld }: { activity: Activity; isHeld: boolean }) {
  // A missing count reads as 0, while a missing maximum drops the limit altogether: 12 and 30 give
  // "已报名 12 人 / 限额 30 人", 12 alone gives "已报名 12 人".
  const { Title, HostUnit, Address, AppliedMembers = 0, ApplyMembersMax } = activity
  return (
    <section className="card activity-facts">
      <h2 className="detail-title">{Title}</h2>
      <dl>
        <dt>主办方</dt>
        <dd>{HostUnit}</dd>
        <dt>活动时间</dt>
        <dd>
          <ActivityTimes activity={activity} between=" 至 " />
        </dd>
        <dt>活动地点</dt>
        <dd>
          {Address && (
            <button type="button" className="activity-address" onClick={() => gotoMap(Title, Address)}>
              <Marquee isHeld={isHeld}>{Address}</Marquee>
              <Icon name="caret-right-bold" size={14} />
            </button>
          )}
        </dd>
        <dt>报名情况</dt>
        <dd>
          已报名 <strong>{AppliedMembers}</strong> 人
          {ApplyMembersMax !== undefined && (
            <>
              {' '}
              / 限额 <strong>{ApplyMembersMax}</strong> 人
            </>
          )}
        </dd>
      </dl>
    </section>
  )
}
