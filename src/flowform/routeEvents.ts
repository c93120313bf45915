/*
 * Reports the tracking event that belongs to a route's TriggerCode. EVENTS is tried for everyone
 * and comes first; MARKET_EVENTS is consulted only when isMarket is set. A code that neither table
 * has, or a route without one, reports nothing.
 */
import { TrackingEvents } from '@/components/tracking'
import { setEventWithLabel } from '@/corekit'
import type { FlowRoute } from '@/services/stateFlow'

const EVENTS: Partial<Record<string, keyof typeof TrackingEvents>> = {
  WorkOrderRepairCancelTrigger: 'cancelRepairOrder',
  WorkOrderRepairContinueTrigger: 'continueRepairOrder',
  WorkOrderRepairSuccessTrigger: 'successRepairOrder',
  WorkOrderRepairFailTrigger: 'failRepairOrder',
}

const MARKET_EVENTS: typeof EVENTS = {
  WorkOrderAcceptTrigger: 'acceptMarketApply',
  WorkOrderFinishTrigger: 'finishMarketApply',
  WorkOrderReturnTrigger: 'returnMarketApply',
}

/** `isMarket`: an institution works on what it has received. */
export function trackRoute({ TriggerCode = '' }: FlowRoute, isMarket = false): void {
  const event = EVENTS[TriggerCode] ?? (isMarket ? MARKET_EVENTS[TriggerCode] : undefined)
  if (event) setEventWithLabel(TrackingEvents[event])
}
