/*
 * Builds the account documents of seeded people, both settled ones and one that hasn't been
 * through the onboarding. The XP in the figures decides the room, the earned items and the stored
 * xpCount together, so these agree with each other. The person's look is written in two forms, an
 * object and a positional list, which have to describe the same body, skin and hair. Nothing is
 * kept between calls, and the current time comes in as an argument.
 */
import { ROOM_STYLE_TO_XP, ROOM_STYLES } from '@/data/scenes/contract/rooms';
import type { AvatarConfiguration, VectorAvatar, VectorRoom } from '@/data/scenes/contract/vectors';
import { TAG_TO_INSTRUMENT } from '@/data/users/contract/instruments';
import { ONB_PLAY_STATE, OnboardListenerState } from '@/data/users/contract/onboarding';
import { getTimezoneOffset } from '@/format/timeZones';
import type { DocumentData } from '@/platform/database/Database';
import { BADGES } from '../progress/BADGES';
import { toTenths } from '../progress/xpRules';
import type { Figures } from './getFigures';
import { getEmail, getGoal, getInvited, type Person, toPortraitAddress } from './people';
import { getJoinTime } from './playStudios';
import type { SeedRole } from './SeedData';

/**
 * Pads to two digits, so toId('body', 2) gives "body_02"; longer numbers stay as they are.
 */
const toId = (kind: string, number: number) => `${kind}_${String(number).padStart(2, '0')}`;

export function getAvatarConfiguration({ look, hasGlasses }: Person): AvatarConfiguration {
  // A look is positional: skin, hair, hair colour, body, outfit. getVectorAvatar unpacks it in the
  // same order, so a change to the tuple has to reach both.
  const [skin, hair, hairColor, body, outfit] = look;
  // An outfit given as a string is a complete set, and its id fills top, bottom and shoes.
  // Otherwise it holds two colours for separate pieces, and the cut of the bottom and the shoes
  // depends on whether the body is 2.
  const wear =
    typeof outfit === 'string'
      ? { outfitTop: `outfit_${outfit}`, outfitBottom: `outfit_${outfit}`, outfitShoes: `outfit_${outfit}` }
      : {
          outfitTop: 'top_02',
          outfitTopColor: outfit.top,
          outfitBottom: body === 2 ? 'bottom_01' : 'bottom_03',
          outfitBottomColor: outfit.bottom,
          outfitShoes: body === 2 ? 'shoes_03' : 'shoes_04',
        };
  return {
    body: toId('body', body),
    skinTone: toId('skintone', skin),
    hairStyle: toId('hairstyle', hair),
    hairColor: toId('haircolor', hairColor),
    ...wear,
    ...(hasGlasses ? { accessory: 'glasses' } : {}),
  };
}

export function getVectorAvatar(person: Person): VectorAvatar {
  const [skin, hair, hairColor, body, outfit] = person.look;
  // Meaning depends on position here, so the last slot stays as an empty string without glasses
  // instead of being dropped. An outfit made of two colours has no id of its own and is written as
  // "urbanite".
  return [
    'v1',
    person.instrument,
    toId('body', body),
    toId('skintone', skin),
    `outfit_${typeof outfit === 'string' ? outfit : 'urbanite'}`,
    'outfitcolor_01',
    toId('hairstyle', hair),
    toId('haircolor', hairColor),
    person.hasGlasses ? 'glasses' : '',
  ];
}

const LAST_STEP = 6;

/** The steps between the first and the last are spaced about evenly. */
function getRoomStep(style: (typeof ROOM_STYLES)[number], xp: number): number {
  // Step 0 means that the room isn't started. Reaching start gives step 1, halfway gives 1 +
  // floor(2.5) = 3, and reaching end gives 1 + 5 = 6. Math.min holds it there for any XP beyond
  // the end.
  const { start, end } = ROOM_STYLE_TO_XP[style];
  if (xp < start) return 0;
  return Math.min(LAST_STEP, 1 + Math.floor(((xp - start) / (end - start)) * (LAST_STEP - 1)));
}

/** The newest room that the person has started to build. */
export function getVectorRoom(xp: number): VectorRoom {
  // Relies on ROOM_STYLES being ordered from the first room to the newest. If no room is started,
  // the fallback is room_01, with step 0.
  const style = ROOM_STYLES.findLast((room) => getRoomStep(room, xp) > 0) ?? 'room_01';
  return ['v1', style, 'aurora', String(getRoomStep(style, xp))];
}

const FIRST_TIME_HINTS = ['fte-avatar', 'fte-league', 'fte_group', 'fte_make_friends', 'fte_quests'];
/**
 * Hints named here are left out of the earned items for that role. People with another role, or
 * none, get the whole FIRST_TIME_HINTS list.
 */
const UNSEEN_HINTS: Partial<Record<SeedRole, readonly string[]>> = {
  S: ['fte-league'],
  M: ['fte-avatar', 'fte_group'],
};

function getEarnedItems({ role }: Person, xp: number): string[] {
  // Adds one item for each step reached, counted from 1: a style at step 3 yields "style,1",
  // "style,2" and "style,3", and a style not started yields nothing.
  const steps = ROOM_STYLES.flatMap((style) =>
    Array.from({ length: getRoomStep(style, xp) }, (_, index) => `${style},${index + 1}`),
  );
  const unseen = role ? UNSEEN_HINTS[role] : undefined;
  const hints = FIRST_TIME_HINTS.filter((hint) => !unseen?.includes(hint));
  return [...steps, ...hints, ...(role === 'S' ? ['room_zipper,1'] : [])];
}

interface Standing {
  figures: Figures;
  followerCount: number;
  followingCount: number;
  friendCount: number;
  league: { rank: number; rankMax: number; setId: string; setPosition: number };
  challengeId: string;
}

export function makeUserDocument(person: Person, standing: Standing, now: Date): DocumentData {
  // The remaining counts are the follower, following and friend counts. They and the league's
  // fields are spread flat into the document, so a new field in Standing is stored under its own
  // name unless it is taken out here.
  const { figures, league, challengeId, ...counts } = standing;
  const { practice, timeZone, instrument } = person;
  // The age follows from the length of the name, so it stays the same on each run: 12 letters give
  // 24 + 2 * 7 = 38, and the range is 24 to 52. The userTimeOffset is the zone's offset with its
  // sign turned; subtracting from 0 keeps a zero offset from becoming -0, and an offset that can't
  // be found counts as 0.
  return {
    name: person.name,
    username: person.username,
    avatarUrl: toPortraitAddress(person.uid),
    bio: person.bio,
    location: person.location,
    email: getEmail(person),
    age: 24 + (person.name.length % 5) * 7,
    createdAt: getJoinTime(person, now),
    instrument: TAG_TO_INSTRUMENT[instrument],
    studioMedia: [instrument, ...(person.also ?? [])],
    avatarConfiguration: getAvatarConfiguration(person),
    vectorAvatar: getVectorAvatar(person),
    vectorRoom: getVectorRoom(figures.xp),
    earnedItems: getEarnedItems(person, figures.xp),
    badgesOwned: [
      BADGES.newbie,
      BADGES.social,
      ...(practice.weeks > 9 ? [BADGES.founding] : []),
      ...(person.isTeacher ? [BADGES.teacher] : []),
    ],
    ...(person.role === 'A' ? { role: 'VIREL_ADMIN' } : {}),
    isTeacher: person.isTeacher ?? false,
    isFellow: person.isFellow ?? false,
    isFeatured: person.isFeatured ?? false,
    isListener: false,
    isDeleted: false,
    goalCount: getGoal(person),
    xpCount: toTenths(figures.xp),
    streakCount: figures.longestStreak,
    totalDayCount: figures.dayCount,
    ...counts,
    ...league,
    isOptOutLeague: false,
    currentChallenge: challengeId,
    hasPublicStudio: true,
    onboardPlayerState: ONB_PLAY_STATE.MIC,
    onboardListenerState: OnboardListenerState.Complete,
    onboardGroupState: 2,
    onboardingJourney: [],
    timeZone,
    defaultTimeZone: timeZone,
    userTimeOffset: 0 - (getTimezoneOffset(timeZone, now.getTime()) ?? 0),
    isPushEnabled: false,
    isPracticePing: false,
    isFriendEnabled: person.role === 'S',
    blocklist: [],
    invitations: 3,
    invitedCount: getInvited(person).length,
    ...(person.invitedBy ? { invitedUser: person.invitedBy } : {}),
  };
}

/** An account as it is before the onboarding. */
export function makeNewUserDocument(person: Person, now: Date): DocumentData {
  // Has no username, XP, avatar or league fields, so code that reads accounts must cope without
  // them.
  return {
    name: person.name,
    avatarUrl: '',
    bio: '',
    email: getEmail(person),
    age: 27,
    instrument: 'music',
    studioMedia: ['music'],
    goalCount: 3,
    isTeacher: false,
    createdAt: now,
    timeZone: person.timeZone,
    onboardingJourney: [{ type: 'ONBOARDING' }],
  };
}
