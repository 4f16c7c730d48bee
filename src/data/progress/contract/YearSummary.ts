/** A missing or zero figure is shown as "--". */
export interface YearSummary {
  totalMinutes?: number;
  /** Studios opened. */
  totalCount?: number;
  totalJoinedCount?: number;
  /** Shown after "TOP ". */
  bracket?: string;
}
