/** Status of a park application or of an institution's enrolment, as the server codes it. */
export enum ApplyStatus {
  /** Cancelled by the applicant. */
  Cancel = -5,
  /** Returned to the applicant. */
  Bounced = -1,
  /** Sent, not yet accepted. The spelling is the one in use everywhere. */
  NoConfim = 0,
  Processing = 1,
  Completed = 5,
  /** Completed, evaluation outstanding. */
  NoEvaluate = 6,
  Evaluate = 7,
}

/** How the park's review of a project or of an institution stands, as lists ask for it. */
export const ConfirmStatus = { ALL: '', UNCONFIRM: '1', PASSED: '2', BACK: '-1' } as const

/** Status of a work order. Lists filter by it, and an empty text asks for all. */
export const WorkOrderStatus = {
  All: '',
  Wating: 0,
  Hadling: 1,
  Finish: 5,
  /** Returned to the applicant. */
  Back: -1,
  cancel: -5,
} as const
