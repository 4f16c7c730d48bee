/** A user's practice figures; a missing one counts as 0. */
export interface PlayStats {
  /** Days with practice, all time. */
  totalNumberOfDays?: number;
  /** The running streak. */
  streakOfConsecutiveDays?: number;
  numberOfDaysThisWeek?: number;
  dailyAverageMinutesThisWeek?: number;
  totalNumberOfListeners?: number;
  /** Days practised in the current goal week. */
  weekCount?: number;
}

/** A user's listening figures; a missing one counts as 0. */
export interface ListenStats {
  totalNumberOfDays?: number;
  totalStudiosThisWeek?: number;
  /** Of this week. */
  totalMinutesListened?: number;
}

/** The user's year. A missing or zero figure is shown as "--". */
export interface YearSummary {
  /** On the owner's own calendar; older backends don't send it. */
  year?: number;
  totalMinutes?: number;
  /** Studios opened. */
  totalCount?: number;
  totalJoinedCount?: number;
  /** Shown after "TOP ". */
  bracket?: string;
}
