import type { SentChallenge, SentChallengeMember } from '@/data/challenges/contract/ChallengeRecord';
import type { DocumentStore } from '../database/DocumentStore';
import type { StoredUser } from '../records';

export interface StoredChallenge extends SentChallenge {
  timeStarted: Date;
  timeEnded: Date;
}

/** In challenges/{id}/challenge_members/{uid}. */
export interface StoredChallengeMember extends SentChallengeMember {
  tag: string;
  timeCreated: Date;
}

export const toChallengePath = (challengeId: string) => `challenges/${challengeId}`;
export const toMembersPath = (challengeId: string) => `${toChallengePath(challengeId)}/challenge_members`;

export const getChallengeMember = (store: DocumentStore, challengeId: string, uid: string) =>
  store.get<StoredChallengeMember>(`${toMembersPath(challengeId)}/${uid}`);

export const runsAt = ({ timeStarted, timeEnded }: StoredChallenge, time: Date): boolean =>
  timeStarted <= time && time < timeEnded;

/** The challenge towards which somebody's public studio of that time counts, or an empty text. */
export function findCountingChallenge(store: DocumentStore, uid: string, time: Date): string {
  const { currentChallenge: id = '' } = store.get<StoredUser>(`users/${uid}`) ?? {};
  const challenge = id && store.get<StoredChallenge>(toChallengePath(id));
  return challenge && runsAt(challenge, time) && getChallengeMember(store, id, uid) ? id : '';
}
