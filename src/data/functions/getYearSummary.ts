/*
 * Fetches the year's summary of the given user; the request holds no year.
 */
import { makeApiCall } from './makeApiCall';

export const getYearSummary = (userId: string) =>
  makeApiCall('http-getYearSummary', { userId }, 'Unable to load summary');
