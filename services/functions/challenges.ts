import type { SentChallenge, SentChallengeMember } from '@/data/challenges/contract/ChallengeRecord';
import { ServiceError } from '@/platform/ServiceError';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

export function challengeFunctions({ store }: Services): FunctionHandlers {
  const findCurrent = () =>
    store.all<{ isCurrent?: boolean }>('challenges').find(({ data }) => data.isCurrent)?.id;
  return {
    'http-postChallengeAction': (request, uid) => {
      if (request.action !== 'get') {
        throw new ServiceError('unimplemented', `The challenge action "${request.action}" isn't built yet.`);
      }
      const id = request.challengeId ?? findCurrent();
      const challenge = id && store.get<SentChallenge>(`challenges/${id}`);
      if (!challenge) return {};
      const self = store.get<SentChallengeMember>(`challenges/${id}/challenge_members/${uid}`) ?? null;
      return { challenge: { ...challenge, id }, self };
    },
  };
}
