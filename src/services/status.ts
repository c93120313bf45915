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

/** The same in the words of the lists that are filtered by it. An empty text asks for all. */
export const WorkOrderStatus = {
  All: '',
  Wating: ApplyStatus.NoConfim,
  Hadling: ApplyStatus.Processing,
  Finish: ApplyStatus.Completed,
  /** Returned to the applicant. */
  Back: ApplyStatus.Bounced,
  cancel: ApplyStatus.Cancel,
} as const
