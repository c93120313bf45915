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
