import { getSharePicture, pageAddress, setEventWithLabel, share, type ShareType, type TrackingEvent } from '@/corekit'
import { mobileApiAppLoyaltyService } from '@/services/mobileApi'
import { operationOperationService } from '@/services/operation'
import { shareDescription } from './shareContent'

interface SharedRecord {
  bindTableName: string
  /** Without it the share isn't recorded. */
  bindTableID: number | undefined
  title: string | undefined
  markup: string | undefined
  picture: string | undefined
  /** What the operator's statistics call the share. */
  ViewName: string
  ViewCode: string
  /** The statistics count the tap, whatever happens in the share sheet. */
  isCountedAtOnce?: boolean
  /** What is recorded for the channel that the person chose. */
  events?: Partial<Record<ShareType, TrackingEvent>>
  /** Whether the person gets loyalty points for the share. */
  isRewarded?: boolean
}

/** Opens the phone's share sheet for the record that the page shows; ends when the person has shared it. */
export async function shareRecord({
  title = '',
  markup,
  picture,
  events = {},
  ...record
}: SharedRecord): Promise<void> {
  const { bindTableName, bindTableID, ViewName, ViewCode, isCountedAtOnce, isRewarded = true } = record
  const count = async () => {
    if (!bindTableID) return
    await operationOperationService.share({ bindTableID, bindTableName, ViewName, ViewCode }).catch(() => undefined)
  }
  if (isRewarded && bindTableID) {
    // Whoever gets none, signed out for instance, may share all the same.
    mobileApiAppLoyaltyService
      .getThirdShare({ bindTableID, bindTableName, bindTableValue: title })
      .catch(() => undefined)
  }
  if (isCountedAtOnce) void count()
  const channel = await share(title, shareDescription(markup), getSharePicture(picture, markup), pageAddress.linkTo())
  if (!channel) return
  const event = events[channel]
  if (event) setEventWithLabel(event)
  if (!isCountedAtOnce) await count()
}
