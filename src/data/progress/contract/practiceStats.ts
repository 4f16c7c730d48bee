/** A user's practice figures, by the days and weeks of their own time zone. Missing ones count as 0. */
export interface PlayStats {
  /** All days on which the user has ever practised. */
  totalNumberOfDays?: number;
  /** The current streak. Frozen days keep it going without adding to it. */
  streakOfConsecutiveDays?: number;
  numberOfDaysThisWeek?: number;
  dailyAverageMinutesThisWeek?: number;
  totalNumberOfListeners?: number;
  /** Days practised in the current goal week. */
  weekCount?: number;
}

/** A user's listening figures. Missing ones count as 0. */
export interface ListenStats {
  totalNumberOfDays?: number;
  totalStudiosThisWeek?: number;
  /** Minutes of this week. */
  totalMinutesListened?: number;
}

/** The user's year in figures. Missing figures and zeros are shown as "--". */
export interface YearSummary {
  /** The year on the owner's own calendar. Older backends don't send it. */
  year?: number;
  totalMinutes?: number;
  /** Number of studios that the user has opened. */
  totalCount?: number;
  totalJoinedCount?: number;
  /** Shown after "TOP ". */
  bracket?: string;
}
