import { DAY } from '@/format/durations';
import type { PracticeLog } from './practiceLog';

/** Days are numbered as in the practice log. */
const getYearOfDay = (day: number): number => new Date(day * DAY).getUTCFullYear();

/** The new year has nothing to look back on yet, so January still reviews the year before. */
export const getReviewedYear = (today: number): number => getYearOfDay(today - 31);

export function findReviewed({ rows, today }: PracticeLog): PracticeLog['rows'] {
  const year = getReviewedYear(today);
  return rows.filter(({ day }) => getYearOfDay(day) === year);
}
