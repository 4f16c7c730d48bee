import { countDays, getStreak, readPracticeLog } from '../progress/practiceLog';
import { findReviewed, getReviewedYear } from '../progress/reviewedYear';
import type { StoredStudio } from '../records';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

const sumMinutes = (rows: readonly { totalMinutes: number }[]) =>
  rows.reduce((sum, { totalMinutes }) => sum + totalMinutes, 0);

/** Percentages that the app shows after the word "top". */
const BRACKETS = [1, 5, 10, 25, 50];

/** Practice and listening statistics. Everybody's can be read, since profiles show them. */
export function statsFunctions({ store, clock }: Services): FunctionHandlers {
  const played = (uid: string) => readPracticeLog(store, clock.now(), uid, 'user_studios_played');
  const listened = (uid: string) => readPracticeLog(store, clock.now(), uid, 'user_studios_listened');

  const getBracket = (minutes: number): string => {
    if (minutes === 0) return '';
    const all = store.all('users').map(({ id }) => sumMinutes(findReviewed(played(id))));
    const players = all.filter((other) => other > 0);
    const place = players.filter((other) => other > minutes).length + 1;
    const share = BRACKETS.find((bracket) => (place / players.length) * 100 <= bracket);
    return share === undefined ? '' : `${share}%`;
  };

  return {
    'http-getPlayStats': ({ userId }) => {
      const log = played(userId);
      const { rows, thisWeek } = log;
      const days = countDays(thisWeek);
      const studios = store.find<StoredStudio>({
        collection: 'studios',
        where: [['authorId', '==', userId]],
      });
      return {
        totalNumberOfDays: countDays(rows),
        streakOfConsecutiveDays: getStreak(log),
        numberOfDaysThisWeek: days,
        dailyAverageMinutesThisWeek: days === 0 ? 0 : sumMinutes(thisWeek) / days,
        totalNumberOfListeners: studios.reduce((sum, { data }) => sum + (data.listenerTotalCount ?? 0), 0),
        weekCount: days,
      };
    },

    'http-getListenStats': ({ userId }) => {
      const { rows, thisWeek } = listened(userId);
      return {
        totalNumberOfDays: countDays(rows),
        totalStudiosThisWeek: thisWeek.length,
        totalMinutesListened: sumMinutes(thisWeek),
      };
    },

    'http-getYearSummary': ({ userId }) => {
      const log = played(userId);
      const reviewed = findReviewed(log);
      const totalMinutes = sumMinutes(reviewed);
      return {
        year: getReviewedYear(log.today),
        totalMinutes,
        totalCount: reviewed.filter(({ isStreakSaver }) => !isStreakSaver).length,
        totalJoinedCount: findReviewed(listened(userId)).length,
        bracket: getBracket(totalMinutes),
      };
    },
  };
}
