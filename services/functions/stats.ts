import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

export function statsFunctions({ store }: Services): FunctionHandlers {
  const findStudios = (where: [string, '==', unknown][]) =>
    store.query({ collection: 'studios', where }).documents;
  return {
    'http-getPlayStats': () => ({
      totalNumberOfDays: 0,
      streakOfConsecutiveDays: 0,
      numberOfDaysThisWeek: 0,
      dailyAverageMinutesThisWeek: 0,
      totalNumberOfListeners: 0,
      weekCount: 0,
    }),
    'http-getStatsMeCurrent': (_request, uid) => ({
      upcoming: findStudios([
        ['authorId', '==', uid],
        ['isEnded', '==', false],
      ]).map(({ id, data }) => ({ ...data, id })),
    }),
    'http-getStatsLiveCurrent': () => ({
      liveCount: findStudios([
        ['isEnded', '==', false],
        ['isPrivate', '==', false],
      ]).length,
    }),
  };
}
