import { WEEK_DAYS } from '@/ui/dates/WEEK_DAYS';

interface StreakDay {
  /** Its initial. */
  label: string;
  isActive: boolean;
  /** The last day of the streak. */
  isLast: boolean;
}

/** The row of seven days below a streak: up to a week, and after each full one, it ends today (0 is Sunday). */
export function getStreakWeek(streak: number, today: number): StreakDay[] {
  const inWeek = streak % 7;
  const start = streak <= 7 || inWeek === 0 ? today - inWeek : 8 - inWeek;
  return WEEK_DAYS.map((_, index) => ({
    label: WEEK_DAYS.at((start + index) % 7)?.charAt(0) ?? '',
    isActive: streak >= 7 || index < inWeek,
    isLast: index === (inWeek || 7) - 1,
  }));
}
