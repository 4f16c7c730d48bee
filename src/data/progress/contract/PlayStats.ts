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
