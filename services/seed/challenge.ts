import { ChallengeNonInstrument, ChallengeVersion } from '@/data/challenges/contract/challenges';
import { DAY, HOUR } from '@/data/format/milliseconds';
import { toTenths } from '../progress/xpRules';
import { MEMBERS, type Person, toPortraitAddress } from './people';
import type { PlayedStudio } from './playStudios';
import type { Documents } from './SeedData';

export const CHALLENGE_ID = 'long-evenings';
const DAYS_BEFORE = 12;
const DAYS_LEFT = 9;

/** The very new haven't found the challenge yet. */
export const isInChallenge = (person: Person) =>
  MEMBERS.includes(person) && person.practice.weeks >= 1 && person.uid !== 'oskar';

export const getChallengeStart = (now: Date) => new Date(now.getTime() - DAYS_BEFORE * DAY);

const sumXp = (items: readonly { xp: number }[]) => items.reduce((sum, { xp }) => sum + xp, 0);

const HIGHLIGHTS = [
  { hoursAgo: 8, body: 'More than half way there! Every public studio counts, five minutes included.' },
  { hoursAgo: 90, body: 'Bassoon is ahead of piano on XP per player. Pianists, we’re just saying.' },
  { hoursAgo: 280, body: 'The evenings are long, the scales are longer. Let’s fill them together!' },
];

export function makeChallengeDocuments(studios: readonly PlayedStudio[], now: Date): Documents {
  const timeStarted = getChallengeStart(now);
  const counted = studios.filter(({ start, isPrivate }) => start >= timeStarted && !isPrivate);
  const players = MEMBERS.filter(isInChallenge);
  const documents: Documents = {};
  let total = 0;

  for (const [index, person] of players.entries()) {
    const played = counted.filter(({ author }) => author === person);
    const visits = counted.flatMap((studio) => studio.visits).filter((visit) => visit.person === person);
    const xp = { [person.instrument]: sumXp(played), [ChallengeNonInstrument.Listening]: sumXp(visits) };
    const progress = sumXp(played) + sumXp(visits);
    total += progress;
    documents[`challenges/${CHALLENGE_ID}/challenge_members/${person.uid}`] = {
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
  documents[`challenges/${CHALLENGE_ID}`] = {
    name: 'Long Evenings',
    description: 'Fill the long evenings with music, together.',
    bio: 'Three weeks, one goal for everybody. Play in public studios or listen in on your friends: each XP that you earn brings the whole community closer.',
    avatarUrl: `/design/oka-badges/Challenges/${CHALLENGE_ID}/Default.webp`,
    timeStarted,
    timeEnded: new Date(now.getTime() + DAYS_LEFT * DAY),
    isCurrent: true,
    version: ChallengeVersion.LeaderboardsXpMultiple,
    memberCount: players.length,
    memberAvatars: players.slice(0, 5).map(({ uid }) => toPortraitAddress(uid)),
    totalXp: toTenths(total),
    goalXp: toTenths(Math.ceil((total * 1.6) / roundThousand) * roundThousand),
    totalMinutes: counted.reduce((sum, { minutes }) => sum + minutes, 0),
    goalMinutes: 0,
  };

  const author = players.find(({ role }) => role === 'A');
  for (const [index, { body, hoursAgo }] of author ? HIGHLIGHTS.entries() : []) {
    documents[`challenges/${CHALLENGE_ID}/challenge_highlights/${CHALLENGE_ID}-${index + 1}`] = {
      type: 'MESSAGE_GLOBAL',
      messageType: 'TEXT',
      body,
      authorId: author?.uid,
      isAdmin: true,
      isRemoved: false,
      isHighlight: true,
      replyCount: 0,
      timeCreated: new Date(now.getTime() - hoursAgo * HOUR),
      reactions: { like: [], remove: [], reply: [] },
    };
  }
  return documents;
}
