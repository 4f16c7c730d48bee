/*
 * Describes how challenges and their members are stored, and reads them for counting and ranking.
 * Members lie in a collection beneath their challenge, with the uid as document id. XP is stored
 * in tenths and converted on the way out by `getBoardXp`, on which `getBoardFigure` relies unless
 * the version ranks by minutes. `findCountingChallenge` joins the parts: the user's current
 * challenge, its period and the membership.
 */
import type { SentChallenge, SentChallengeMember } from '@/data/challenges/contract/ChallengeRecord';
import { isMultipleRanking, isProgressMinutes } from '@/data/challenges/contract/challengeProgress';
import type { ChallengeVersion } from '@/data/challenges/contract/challenges';
import { isMember } from '../access/relations';
import type { DocumentStore } from '../database/DocumentStore';
import { fromTenths } from '../progress/xpRules';
import type { StoredUser } from '../records';

export interface StoredChallenge extends SentChallenge {
  timeStarted: Date;
  timeEnded: Date;
}

/** Stored in challenges/{id}/challenge_members/{uid}. */
export interface StoredChallengeMember extends SentChallengeMember {
  tag: string;
  timeCreated: Date;
}

export const toChallengePath = (challengeId: string) => `challenges/${challengeId}`;
export const toMembersPath = (challengeId: string) => `${toChallengePath(challengeId)}/challenge_members`;

/**
 * Unlike `listChallengeMembers`, this doesn't check whether the account was deleted.
 */
export const getChallengeMember = (store: DocumentStore, challengeId: string, uid: string) =>
  store.get<StoredChallengeMember>(`${toMembersPath(challengeId)}/${uid}`);

/** Leaves out deleted accounts. */
export const listChallengeMembers = (store: DocumentStore, challengeId: string) =>
  store
    .all<StoredChallengeMember>(toMembersPath(challengeId))
    .filter(({ id }) => isMember(store, id))
    .map(({ id, data }) => ({ ...data, uid: id }));

/** XP as shown in the app, not in tenths. */
export const getBoardXp = (
  { progressXp, progressXpByInstrument }: StoredChallengeMember,
  version: ChallengeVersion | undefined,
  board: string,
): number => fromTenths(isMultipleRanking(version) ? progressXpByInstrument?.[board] : progressXp);

/** The figure by which the leaderboard is sorted. */
export const getBoardFigure = (
  member: StoredChallengeMember,
  version: ChallengeVersion | undefined,
  board: string,
): number =>
  isProgressMinutes(version) ? (member.progressMinutes ?? 0) : getBoardXp(member, version, board);

/**
 * The start belongs to the period and the end doesn't. For a challenge from 10:00 to 12:00, 10:00
 * counts and 12:00 doesn't, so a challenge that starts at 12:00 doesn't overlap it.
 */
export const runsAt = ({ timeStarted, timeEnded }: StoredChallenge, time: Date): boolean =>
  timeStarted <= time && time < timeEnded;

/** The challenge that a public studio of the user counts towards at this time, or an empty string. */
export function findCountingChallenge(store: DocumentStore, uid: string, time: Date): string {
  const { currentChallenge: id = '' } = store.get<StoredUser>(`users/${uid}`) ?? {};
  const challenge = id && store.get<StoredChallenge>(toChallengePath(id));
  // `currentChallenge` alone isn't enough, since it may name a challenge that has ended or that
  // has no member document for the user.
  return challenge && runsAt(challenge, time) && getChallengeMember(store, id, uid) ? id : '';
}
