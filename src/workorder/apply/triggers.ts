/** Returned applications are corrected on a page of their own. */
export const RESUBMIT_TRIGGER = 'WorkOrderResubmitTrigger'

/** What applicants can do with their applications; all else is up to the staff. */
export const APPLICANT_TRIGGERS = [
  'WorkOrderRepairCancelTrigger',
  'WorkOrderRepairContinueTrigger',
  'WorkOrderRepairSuccessTrigger',
  'WorkOrderRepairFailTrigger',
  'WorkOrderCancelTrigger',
  RESUBMIT_TRIGGER,
].join()

/** What a company does with the visits that are announced to it. */
export const REVIEW_TRIGGERS = 'WorkOrderFinishTrigger,WorkOrderReturnTrigger'
