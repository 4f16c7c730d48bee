import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerRequest } from '@/data/contract/ServerFunctions';

export const postStudioConsumeXpBoost = (request: ServerRequest<'http-postStudioConsumeXpBoost'>) =>
  makeApiCall('http-postStudioConsumeXpBoost', request, 'Unable to use XP boost');
