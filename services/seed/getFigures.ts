/*
 * Sums up a person's playing and listening: XP counts both, while the day count and the streak
 * come from played studios and listening days are counted apart.
 */
import { DAY } from '@/format/durations';
import { actualDayForUser } from '@/format/timeZones';
import type { Person } from './people';
import type { PlayedStudio } from './playStudios';

export interface Figures {
  /** Total XP from playing and listening, as shown in the app. */
  xp: number;
  dayCount: number;
  longestStreak: number;
  listeningDayCount: number;
}

/**
 * Expects distinct days in ascending order, so getFigures needs its studios sorted by start. Days
 * 1, 2, 3 and 5 give runs of 1, 2, 3 and 1, hence 3; an empty list gives 0.
 */
function getLongestStreak(days: readonly string[]): number {
  let longest = 0;
  let current = 0;
  let previous = 0;
  for (const day of days.map((text) => Date.parse(text))) {
    current = day - previous === DAY ? current + 1 : 1;
    previous = day;
    longest = Math.max(longest, current);
  }
  return longest;
}

export function getFigures(person: Person, studios: readonly PlayedStudio[]): Figures {
  const toDay = (start: Date) => actualDayForUser(start.getTime(), person);
  const played = studios.filter(({ author }) => author === person);
  const visits = studios.flatMap((studio) => studio.visits).filter((visit) => visit.person === person);
  const days = [...new Set(played.map(({ start }) => toDay(start)))];
  return {
    xp: [...played, ...visits].reduce((sum, { xp }) => sum + xp, 0),
    dayCount: days.length,
    longestStreak: getLongestStreak(days),
    listeningDayCount: new Set(visits.map(({ start }) => toDay(start))).size,
  };
}
