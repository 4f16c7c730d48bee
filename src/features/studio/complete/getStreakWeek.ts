import { WEEK_DAYS } from '@/ui/dates/weeks';

interface StreakDay {
  label: string;
  isActive: boolean;
  /** Whether the streak ends on this day. */
  isLast: boolean;
}

/** The seven days shown below a streak. For up to a week, and for whole weeks, they end today (0 is Sunday). */
export function getStreakWeek(streak: number, today: number): StreakDay[] {
  const inWeek = streak % 7;
  const start = streak <= 7 || inWeek === 0 ? today - inWeek : 8 - inWeek;
  return WEEK_DAYS.map((_, index) => ({
    label: WEEK_DAYS.at((start + index) % 7)?.charAt(0) ?? '',
    isActive: streak >= 7 || index < inWeek,
    isLast: index === (inWeek || 7) - 1,
  }));
}
