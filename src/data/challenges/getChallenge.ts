import { callFunction } from '@/data/calls/callFunction';
import { whenSet } from '@/data/calls/whenSet';
import type {
  ChallengeMembership,
  ChallengeRecord,
  SentChallengeMember,
} from '@/data/challenges/contract/ChallengeRecord';
import { ChallengeVersion } from '@/data/challenges/contract/challenges';
import { toXp } from '@/data/contract/toXp';
import { toDate } from '@/data/format/toDate';

const toMembership = (self: SentChallengeMember): ChallengeMembership => ({
  uid: self.authorId,
  progressMinutes: self.progressMinutes ?? 0,
  progressXp: toXp(self.progressXp),
  isAlert: self.isAlert ?? false,
  isAdmin: self.isAdmin ?? false,
  tag: self.tag ?? 'music',
  timeCreated: toDate(self.timeCreated),
});

/** The challenge, or without an id the current one, with the signed-in user's part in it. */
export async function getChallenge(challengeId?: string): Promise<ChallengeRecord> {
  const { challenge, self } = await callFunction('http-postChallengeAction', {
    action: 'get',
    ...whenSet({ challengeId }),
  });
  return {
    ...challenge,
    version: challenge?.version ?? ChallengeVersion.SingleLeaderboardMinutes,
    totalXp: toXp(challenge?.totalXp),
    goalXp: toXp(challenge?.goalXp),
    timeStarted: toDate(challenge?.timeStarted),
    timeEnded: toDate(challenge?.timeEnded),
    ...(self && { self: toMembership(self) }),
  };
}
