import { makeApiCall } from '@/data/calls/makeApiCall';

/** The studio that somebody has open now, if any. */
export async function getUserStudio(userId: string) {
  const { userStudio } = await makeApiCall('http-getUserStudio', { userId }, 'Unable to find user studio');
  return userStudio;
}
