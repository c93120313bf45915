import { ResourceType } from '@/components/resource/kinds'
import type { Id } from '@/corekit'

const SCENES: Partial<Record<number, string>> = {
  [ResourceType.MEETING]: 'MEETINGROOM',
  [ResourceType.WORKING]: 'STATION',
  [ResourceType.ADVERTISEMENT]: 'ADSENSE',
}

/** What coupons must be for, to pay for a kind of resource; studios count as sites. */
export const couponScene = (kind: Id): string => SCENES[Number(kind)] ?? 'YARD'
