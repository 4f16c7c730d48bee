export const ReportTypeId = {
  HarassmentOrBullying: 10,
  NudityOrSexualActivity: 11,
  Violence: 12,
  HateSpeech: 13,
  Spam: 14,
  FalseInformation: 15,
  ProductIssue: 16,
  /** Never offered. It marks what an administrator has removed. */
  DeletedByAdmin: 17,
} as const;

export interface ReportReason {
  id: number;
  tag: string;
}

/** The reasons to choose from. */
export const REPORT_TYPE: readonly ReportReason[] = [
  { id: ReportTypeId.HarassmentOrBullying, tag: 'Harassment or bullying' },
  { id: ReportTypeId.NudityOrSexualActivity, tag: 'Nudity or sexual activity' },
  { id: ReportTypeId.Violence, tag: 'Violence' },
  { id: ReportTypeId.HateSpeech, tag: 'Hate speech' },
  { id: ReportTypeId.Spam, tag: 'Spam' },
  { id: ReportTypeId.FalseInformation, tag: 'False information' },
  { id: ReportTypeId.ProductIssue, tag: 'Product issue' },
];
