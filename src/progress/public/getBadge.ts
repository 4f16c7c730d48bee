import { BADGE_INFO, type BadgeInfo, DAY_BADGES, STREAK_BADGES } from './BADGE_INFO';

/** The badge that a finished studio has earned. `user` holds the longest streak from before it. */
export function getBadge(
  streak: number,
  totalDayCount: number,
  user: { streakCount?: number },
): BadgeInfo | undefined {
  if (DAY_BADGES.includes(totalDayCount)) return BADGE_INFO[`day${totalDayCount}`];
  const isNew = STREAK_BADGES.includes(streak) && (user.streakCount ?? 0) < streak;
  return isNew ? BADGE_INFO[`streak${streak}`] : undefined;
}
