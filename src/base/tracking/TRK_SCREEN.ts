/** Screens with an event of their own. */
export const TRK_SCREEN = Object.freeze({
  InviteFriends: 'Invite Friends - Viewed',
  YearSummaryShare: 'Year Summary Share',
} as const);
