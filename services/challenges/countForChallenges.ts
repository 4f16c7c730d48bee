/*
 * Listens for completed studios and visits, and adds their minutes and XP to the member and to the
 * totals of the challenge. Both events end in `count`, which decides whether anything is added. A
 * studio names its challenge itself, while a visit is tried against all stored challenges.
 */
import { ChallengeNonInstrument } from '@/data/challenges/contract/challenges';
import { toInstrument } from '@/data/users/contract/instruments';
import { fromTenths, toTenths } from '../progress/xpRules';
import type { StoredStudio } from '../records';
import type { Services } from '../Services';
import {
  getChallengeMember,
  runsAt,
  type StoredChallenge,
  toChallengePath,
  toMembersPath,
} from './challengeRecords';

interface Earned {
  uid: string;
  challengeId?: string;
  /** The instrument that was played, or "listening". */
  board: string;
  minutes: number;
  xp: number;
}

/**
 * Adds in XP, not in tenths: 125 stored tenths and 3.2 XP make 15.7 XP, stored as 157.
 */
const addXp = (tenths: number | undefined, xp: number) => toTenths(fromTenths(tenths) + xp);

/** Adds what members play and hear in public studios to their running challenge. */
export function countForChallenges({ store, events }: Services): void {
  const count = (studio: Readonly<StoredStudio>, { uid, challengeId, board, minutes, xp }: Earned) => {
    const challenge = challengeId && store.get<StoredChallenge>(toChallengePath(challengeId));
    const member = challengeId && getChallengeMember(store, challengeId, uid);
    if (!challenge || !member || studio.isPrivate) return;
    // The time the studio was opened decides, not the time it ended. One opened a minute before
    // the challenge ends counts in full.
    if (!runsAt(challenge, studio.timeCreated)) return;
    const { progressMinutes = 0, progressXp, progressXpByInstrument = {} } = member;
    // The map of instruments is written as a whole, so the other boards must be copied into it.
    store.update(`${toMembersPath(challengeId)}/${uid}`, {
      progressMinutes: progressMinutes + minutes,
      progressXp: addXp(progressXp, xp),
      progressXpByInstrument: {
        ...progressXpByInstrument,
        [board]: addXp(progressXpByInstrument[board], xp),
      },
    });
    store.update(toChallengePath(challengeId), {
      totalMinutes: (challenge.totalMinutes ?? 0) + minutes,
      totalXp: addXp(challenge.totalXp, xp),
    });
  };

  events.on('studio completed', ({ studio, minutes, xp }) => {
    const { authorId, challengeId, tag } = studio;
    count(studio, { uid: authorId, challengeId, board: toInstrument(tag), minutes, xp });
  });
  events.on('visit completed', ({ studio, uid, minutes, xp }) => {
    const board = ChallengeNonInstrument.Listening;
    // The listener may have joined the next challenge during the visit.
    for (const { id } of store.all('challenges')) {
      // `count` drops the challenges that the listener isn't in or that weren't running when the
      // studio opened. If two remain, the visit counts for both.
      count(studio, { uid, challengeId: id, board, minutes, xp });
    }
  });
}
