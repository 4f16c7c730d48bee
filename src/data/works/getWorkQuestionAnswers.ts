import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerCursor } from '@/data/contract/ServerFunctions';

export const getWorkQuestionAnswers = (songId: string, questionId?: string | null, cursor?: ServerCursor) =>
  makeApiCall(
    'http-getSongPosts',
    { songId, cursor, questionId: questionId ?? '' },
    'Unable to load work answers',
  );
