/** A user's listening figures; a missing one counts as 0. */
export interface ListenStats {
  totalNumberOfDays?: number;
  totalStudiosThisWeek?: number;
  /** Of this week. */
  totalMinutesListened?: number;
}
