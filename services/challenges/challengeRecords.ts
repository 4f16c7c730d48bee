import type { SentChallenge, SentChallengeMember } from '@/data/challenges/contract/ChallengeRecord';
import type { DocumentStore } from '../database/DocumentStore';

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
