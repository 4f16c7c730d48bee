import { DAY } from '@/format/durations';
import { SYSTEM_ACCOUNT } from '../SYSTEM_ACCOUNT';
import { CHALLENGE_ID, getChallengeStart, isInChallenge, makeChallengeDocuments } from './challenge';
import { CROWD } from './crowd';
import { isMutual, makeCrowdFollows, makeFollows, toFollowDocuments } from './follows';
import { getFigures } from './getFigures';
import { makeGroupDocuments } from './groupDocuments';
import { makeLeagues } from './leagues';
import { makeActivityDocuments, makeNotificationDocuments } from './news';
import { makeOwnWorkDocuments, makeRecordingDocuments } from './ownMusic';
import { getInvited, MEMBERS, PEOPLE, type Person } from './people';
import { getJoinTime, getRepertoire, playStudios } from './playStudios';
import { makePossessions } from './possessions';
import { makeQuestDocuments } from './quests';
import type { Documents } from './SeedData';
import { makeShopDocuments } from './shop';
import {
  CROWD_DETAILS_KEPT,
  DETAILS_KEPT,
  type OpenStudio,
  toOpenStudioDocuments,
  toPastStudioDocuments,
} from './studioDocuments';
import { getVectorRoom, makeNewUserDocument, makeUserDocument } from './userDocuments';
import { varyHistory } from './variedHistory';
import { makeCatalogueDocuments, makeCrowdLibraries, makeWorkDocuments } from './workDocuments';
import { WORKS } from './works';
import { makeWorkTalkDocuments } from './workTalkDocuments';

/**
 * A community that has practised together for months. Relative to `now` it is always the same, so that tests
 * can rely on it. All figures are computed from the logged studios.
 */
export function seedCommunity(now: Date): Documents {
  const studios = playStudios(now);
  const follows = makeFollows(now);
  // Created separately, so that the crowd doesn't change the members' figures.
  const crowdStudios = playStudios(now, CROWD);
  const everything = [...studios, ...crowdStudios];
  const everyFollow = [...follows, ...makeCrowdFollows(now)];
  const leagues = makeLeagues(everything, now);
  const documents: Documents = {
    ...toFollowDocuments(everyFollow),
    ...leagues.documents,
    ...makeWorkDocuments(studios, now),
    ...makeCrowdLibraries(crowdStudios, now),
    ...makeCatalogueDocuments(),
    ...makeOwnWorkDocuments(now),
    ...makeWorkTalkDocuments(now),
    ...makeRecordingDocuments(studios),
    ...makeGroupDocuments(studios, now),
    ...makeChallengeDocuments(everything, now),
    ...makeNotificationDocuments(follows, now),
    ...makeActivityDocuments(follows, everything, now),
    ...makeQuestDocuments(studios, now),
    ...makeShopDocuments(now),
  };

  const rooms = new Map<Person, readonly string[]>();
  for (const person of [...MEMBERS, ...CROWD]) {
    const figures = getFigures(person, everything);
    const own = everyFollow.filter(({ from }) => from === person);
    rooms.set(person, getVectorRoom(figures.xp));
    documents[`users/${person.uid}`] = makeUserDocument(
      person,
      {
        figures,
        followingCount: own.length,
        followerCount: everyFollow.filter(({ to }) => to === person).length,
        friendCount: own.filter((follow) => isMutual(follow, everyFollow)).length,
        league: leagues.standings.get(person) ?? { rank: 1, rankMax: 1, setId: '', setPosition: -1 },
        challengeId: isInChallenge(person) ? CHALLENGE_ID : '',
      },
      now,
    );
    for (const friend of getInvited(person)) {
      documents[`users/${person.uid}/invited/${friend.uid}`] = { timeCreated: getJoinTime(friend, now) };
    }
  }

  for (const person of MEMBERS) Object.assign(documents, makePossessions(person, now));

  const getSetting = (author: Person, start: Date) => ({
    vectorRoom: rooms.get(author) ?? [],
    challengeId: isInChallenge(author) && start >= getChallengeStart(now) ? CHALLENGE_ID : '',
  });
  for (const studio of everything) {
    const setting = getSetting(studio.author, studio.start);
    const detailsKept = CROWD.includes(studio.author) ? CROWD_DETAILS_KEPT : DETAILS_KEPT;
    Object.assign(documents, toPastStudioDocuments(studio, setting, now, detailsKept));
  }
  varyHistory(documents, studios, now);
  addOldTies(documents, now);
  for (const studio of getOpenStudios()) {
    Object.assign(documents, toOpenStudioDocuments(studio, getSetting(studio.author, now), now));
  }

  for (const person of PEOPLE.filter((candidate) => !MEMBERS.includes(candidate))) {
    documents[`users/${person.uid}`] =
      person.role === 'D'
        ? { createdAt: getJoinTime(person, now), isDeleted: true }
        : makeNewUserDocument(person, now);
  }
  documents[`users/${SYSTEM_ACCOUNT.uid}`] = {
    name: SYSTEM_ACCOUNT.name,
    avatarUrl: SYSTEM_ACCOUNT.avatarUrl,
    createdAt: getJoinTime(PEOPLE[0] as Person, now),
    isFellow: true,
  };

  return documents;
}

function getOpenStudios(): OpenStudio[] {
  const live = LIVE_NOW.flatMap(({ uid, minutesAgo, bio, workIds, listeners }) =>
    MEMBERS.filter(isOf([uid])).map((author) => ({
      id: `${uid}-live`,
      author,
      minutesAgo,
      bio,
      works: WORKS.filter(({ id }) => workIds.includes(id)),
      listeners: MEMBERS.filter(isOf(listeners)),
    })),
  );
  const forgotten = MEMBERS.filter(({ role }) => role === 'P').map((author) => ({
    id: `${author.uid}-open`,
    author,
    minutesAgo: 12,
    bio: 'Nocturnes before dinner',
    works: getRepertoire(author).slice(0, 2),
    listeners: [],
  }));
  return [...live, ...forgotten];
}

interface LiveNow {
  uid: string;
  minutesAgo: number;
  bio: string;
  /** Ids of works, in the order of the playlist. */
  workIds: readonly string[];
  listeners: readonly string[];
}

/** Studios that are already live when the community is seeded. */
const LIVE_NOW: readonly LiveNow[] = [
  {
    uid: 'lucia',
    minutesAgo: 23,
    bio: 'Tárrega with the windows open',
    workIds: ['tarrega-lagrima', 'tarrega-recuerdos-de-la-alhambra'],
    listeners: ['hannah', 'kwame', 'diego'],
  },
  {
    uid: 'minjun',
    minutesAgo: 9,
    bio: 'Ravel, slowly. Very slowly.',
    workIds: ['satie-gymnopedie-no-1', 'ravel-jeux-d-eau'],
    listeners: ['nell', 'elif'],
  },
];

const isOf = (uids: readonly string[]) => (person: Person) => uids.includes(person.uid);

/**
 * The settled user's older relationships: somebody who has blocked the user, and somebody whom the user has
 * blocked.
 */
function addOldTies(documents: Documents, now: Date): void {
  const settled = PEOPLE.find(({ role }) => role === 'S')?.uid;
  const [blocker, blocked] = CROWD.filter(({ instrument }) => instrument === 'violin').map(({ uid }) => uid);
  const timeCreated = new Date(now.getTime() - 40 * DAY);
  const block = (from: string | undefined, to: string | undefined) => {
    documents[`users/${from}/blocked/${to}`] = { timeCreated };
    Object.assign(documents[`users/${from}`] ?? {}, { blocklist: [to] });
  };
  block(blocker, settled);
  block(settled, blocked);
}
