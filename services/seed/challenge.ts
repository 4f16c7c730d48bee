import { ChallengeNonInstrument, ChallengeVersion } from '@/data/challenges/contract/challenges';
import { DAY, HOUR, MINUTE } from '@/format/durations';
import { fromTenths, toTenths } from '../progress/xpRules';
import { CHALLENGE_TALK } from './challengeTalk';
import { CROWD } from './crowd';
import { makeReplies, readBody, readTalk, toReactions } from './groupChats';
import { MEMBERS, type Person, toPortraitAddress } from './people';
import type { PlayedStudio } from './playStudios';
import type { Documents } from './SeedData';

const { SingleLeaderboardMinutes, SingleLeaderboardXp, LeaderboardsXpMultiple } = ChallengeVersion;

interface SeedChallenge {
  id: string;
  name: string;
  description: string;
  bio: string;
  /** In days from now. Negative numbers lie in the past. */
  start: number;
  end: number;
  version?: ChallengeVersion;
  missedBy?: readonly string[];
}

const CURRENT: SeedChallenge = {
  id: 'long-evenings',
  name: 'Long Evenings',
  description: 'Fill the long evenings with music, together.',
  bio: 'Three weeks, one goal for everybody. Play in public studios or listen in on your friends: each XP that you earn brings the whole community closer.',
  start: -12,
  end: 9,
};
const PAST: SeedChallenge = {
  id: 'open-windows',
  name: 'Open Windows',
  description: 'Two weeks of music for the neighbours.',
  bio: 'You opened the window and played. The whole street says thank you!',
  start: -55,
  end: -41,
  version: SingleLeaderboardXp,
  missedBy: ['lucia', 'sam', 'priya'], // puts the account S in third place
};

const FIRST: SeedChallenge = {
  id: 'first-frost',
  name: 'First Frost',
  description: 'A week of warm fingers.',
  bio: 'Our very first one: every hour of practice counted, whoever played it.',
  start: -68,
  end: -58,
  version: SingleLeaderboardMinutes,
};
const NEXT: SeedChallenge = {
  id: 'bright-mornings',
  name: 'Bright Mornings',
  description: 'Begin the day with a tune.',
  bio: 'Scales before coffee? Play in the morning, in public studios, and wake the others up.',
  start: (5 * MINUTE) / DAY,
  end: 14,
};

export const CHALLENGE_ID = CURRENT.id;

/** Newcomers haven't found the challenge yet. */
export const isInChallenge = (person: Person) =>
  person.practice.weeks >= 1 && person.uid !== 'oskar' && [...MEMBERS, ...CROWD].includes(person);

export const getChallengeStart = (now: Date) => new Date(now.getTime() + CURRENT.start * DAY);

const toBadgePicture = (id: string) => `/design/oka-badges/Challenges/${id}/Default.webp`;

const sumXp = (items: readonly { xp: number }[]) => items.reduce((sum, { xp }) => sum + xp, 0);

function makeChallenge(
  challenge: SeedChallenge,
  studios: readonly PlayedStudio[],
  players: readonly Person[],
  now: Date,
): Documents {
  const { id, name, description, bio, start, end, version = LeaderboardsXpMultiple } = challenge;
  const timeStarted = new Date(now.getTime() + start * DAY);
  const timeEnded = new Date(now.getTime() + end * DAY);
  const counted = studios.filter(
    (studio) => studio.start >= timeStarted && studio.start < timeEnded && !studio.isPrivate,
  );
  const allVisits = counted.flatMap((studio) => studio.visits);
  const documents: Documents = {};
  let total = 0;

  for (const [index, person] of players.entries()) {
    const played = counted.filter(({ author }) => author === person);
    const visits = allVisits.filter((visit) => visit.person === person);
    const xp = { [person.instrument]: sumXp(played), [ChallengeNonInstrument.Listening]: sumXp(visits) };
    const progress = sumXp(played) + sumXp(visits);
    total += progress;
    documents[`challenges/${id}/challenge_members/${person.uid}`] = {
      authorId: person.uid,
      tag: person.instrument,
      isAdmin: person.role === 'A',
      isAlert: false,
      progressMinutes: played.reduce((sum, { minutes }) => sum + minutes, 0),
      progressXp: toTenths(progress),
      progressXpByInstrument: Object.fromEntries(
        Object.entries(xp).map(([board, points]) => [board, toTenths(points)]),
      ),
      timeCreated: new Date(timeStarted.getTime() + index * HOUR),
    };
  }

  const roundThousand = 1000;
  const totalMinutes = counted.reduce((sum, { minutes }) => sum + minutes, 0);
  documents[`challenges/${id}`] = {
    name,
    description,
    bio,
    avatarUrl: toBadgePicture(id),
    timeStarted,
    timeEnded,
    version,
    memberCount: players.length,
    memberAvatars: players.slice(0, 5).map(({ uid }) => toPortraitAddress(uid)),
    totalXp: toTenths(total),
    goalXp: toTenths(Math.ceil((total * 1.25) / roundThousand) * roundThousand),
    totalMinutes,
    goalMinutes: Math.ceil((totalMinutes * 1.25) / 60) * 60,
  };
  return documents;
}

/** The accounts meant for signing in have already seen their badges, so the app doesn't announce them. */
function makeBadges(challenge: Documents, now: Date): Documents {
  const timeCreated = new Date(now.getTime() + PAST.end * DAY);
  return Object.fromEntries(
    Object.values(challenge)
      .filter(({ authorId }) => authorId !== undefined)
      .sort((a, b) => Number(b.progressXp) - Number(a.progressXp))
      .map(({ authorId, progressXp }, place) => [
        `users/${authorId}/user_badges/${PAST.id}`,
        {
          badgeType: 'challenge',
          challengeId: PAST.id,
          name: PAST.name,
          bio: PAST.bio,
          avatarUrl: toBadgePicture(PAST.id),
          isShiny: place < 10,
          xpCount: fromTenths(Number(progressXp)),
          timeCreated,
          isSeen: MEMBERS.some(({ uid, role }) => uid === authorId && role !== undefined),
        },
      ]),
  );
}

export function makeChallengeDocuments(studios: readonly PlayedStudio[], now: Date): Documents {
  const players = [...MEMBERS, ...CROWD].filter(isInChallenge);
  const make = (challenge: SeedChallenge) =>
    makeChallenge(
      challenge,
      studios,
      players.filter(
        ({ uid, practice }) => -7 * practice.weeks < challenge.end && !challenge.missedBy?.includes(uid),
      ),
      now,
    );
  const past = make(PAST);
  const current = make(CURRENT);
  const { goalXp, goalMinutes } = current[`challenges/${CURRENT.id}`] ?? {};
  const next = `challenges/${NEXT.id}`;
  const documents: Documents = {
    ...past,
    ...makeBadges(past, now),
    ...make(FIRST),
    ...current,
    // Goals are derived from what was played, and nobody has played for this one yet.
    [next]: { ...makeChallenge(NEXT, [], [], now)[next], goalXp, goalMinutes },
  };

  for (const [index, message] of readTalk(CHALLENGE_TALK, CHALLENGE_ID).entries()) {
    const path = `challenges/${CHALLENGE_ID}/challenge_highlights/${CHALLENGE_ID}-${index + 1}`;
    const timeCreated = new Date(now.getTime() - message.hoursAgo * HOUR);
    documents[path] = {
      ...readBody(message.body),
      authorId: message.uid,
      isRemoved: false,
      timeCreated,
      ...toReactions(message),
    };
    Object.assign(documents, makeReplies(path, message, timeCreated));
  }
  return documents;
}
