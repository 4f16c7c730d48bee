/** What the user is reporting. Every "Report" button sets it before it opens the form. */
export interface ReportTarget {
  /** An id of `REPORT_FEATURE`, or -1 if nothing is being reported. */
  featureId: number;
  reporteeId: string;
  chatroomId?: string;
  messageId?: string;
  groupId?: string;
  studioId?: string;
  workId?: string;
  postId?: string;
  questionId?: string;
}
