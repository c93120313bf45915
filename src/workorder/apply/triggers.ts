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

/** What an institution does with the applications that it has received; in a list all but taking one up again. */
export const PROVIDER_LIST_TRIGGERS = 'WorkOrderAcceptTrigger,WorkOrderReturnTrigger,WorkOrderFinishTrigger'
export const PROVIDER_TRIGGERS = `${PROVIDER_LIST_TRIGGERS},WorkOrderReprocessing`

/** What a company does with the visits that are announced to it. */
export const REVIEW_TRIGGERS = 'WorkOrderFinishTrigger,WorkOrderReturnTrigger'
