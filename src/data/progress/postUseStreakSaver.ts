import { makeApiCall } from '@/data/calls/makeApiCall';

/** Patches a missed day, "2024-03-05". */
export const postUseStreakSaver = (date: string) =>
  makeApiCall('http-postUseStreakSaver', { date }, 'Unable to use streak saver');
