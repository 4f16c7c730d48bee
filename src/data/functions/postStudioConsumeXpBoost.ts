import { makeApiCall } from './makeApiCall';
import type { ServerRequest } from './ServerFunctions';

export const postStudioConsumeXpBoost = (request: ServerRequest<'http-postStudioConsumeXpBoost'>) =>
  makeApiCall('http-postStudioConsumeXpBoost', request, 'Unable to use XP boost');
