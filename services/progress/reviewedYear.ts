import { DAY } from '@/format/durations';

/** Days are numbered as in the practice log. */
export const getYearOfDay = (day: number): number => new Date(day * DAY).getUTCFullYear();

/** The new year has nothing to look back on yet, so January still reviews the year before. */
export const getReviewedYear = (today: number): number => getYearOfDay(today - 31);
