/** What the report being written is about; each place that offers "Report" sets it first. */
export interface ReportTarget {
  /** The kind of thing; -1 while nothing is reported. */
  featureId: number;
  /** Id of what is reported. */
  reporteeId: string;
  chatroomId?: string;
  messageId?: string;
  groupId?: string;
  studioId?: string;
  workId?: string;
  postId?: string;
  questionId?: string;
}
