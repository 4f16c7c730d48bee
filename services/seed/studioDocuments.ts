/*
 * Turns studios, finished or still open, into a map from database path to document. Both kinds get
 * their main document from makeStudioDocument. A finished studio adds log entries under its player
 * and listeners and, while it is recent enough, listener, clap and playlist documents; an open one
 * adds a studios_live entry and writes no log. The exported builders share no state and take the
 * time as an argument, so the same input gives the same documents.
 */
import { DAY, MINUTE } from '@/format/durations';
import type { DocumentData } from '@/platform/database/Database';
import { toTenths } from '../progress/xpRules';
import { getGoal, type Person } from './people';
import type { PlayedStudio, Visit } from './playStudios';
import type { Documents } from './SeedData';
import { getAvatarConfiguration, getVectorAvatar } from './userDocuments';
import type { SeedWork } from './works';

/** How long listeners and playlists are kept. Older studios only count in the log. */
export const DETAILS_KEPT = 35 * DAY;
/**
 * In milliseconds, like DETAILS_KEPT, because toPastStudioDocuments compares its detailsKept
 * argument with a difference of two getTime values.
 */
export const CROWD_DETAILS_KEPT = 2 * DAY;

/**
 * Leaves out the id, which callers put in the path, and the instruments and facts. Playlists, song
 * documents and personal libraries all spread this result, so a field added here shows up in each
 * of them.
 */
export function toSongDocument({ name, composer, songType }: SeedWork): DocumentData {
  return { name, composer, songType, source: 'virel', authorId: 'virel' };
}

/**
 * The person gives no more than the instrument here; whose document it is can be told from the uid
 * in the path. The visit's xp isn't copied either, since it belongs to the listener's log entry.
 */
function toListenerDocument({ person, start, minutes, ...visit }: Visit, isEnded: boolean): DocumentData {
  return {
    tag: person.instrument,
    isEnded,
    isAnon: false,
    isPreview: false,
    reaction: visit.reaction,
    commentCount: visit.commentCount,
    reactionCount: visit.reactionCount,
    boostsGivenCount: 0,
    listeningState: 'in_studio',
    appState: 'foreground',
    timeCreated: start,
    totalMinutes: minutes,
  };
}

/**
 * Each work is dated one minute after the one before, so that sorting by timeCreated gives back
 * the order of the list: the third work gets start plus two minutes. A work listed twice would
 * keep one document, with the later time.
 */
export function toPlaylistDocuments(studioId: string, works: readonly SeedWork[], start: Date): Documents {
  return Object.fromEntries(
    works.map((work, index) => [
      `studios/${studioId}/studio_songs/${work.id}`,
      {
        ...toSongDocument(work),
        isRemoved: false,
        timeCreated: new Date(start.getTime() + index * MINUTE),
      },
    ]),
  );
}

interface StudioSetting {
  vectorRoom: readonly string[];
  challengeId: string;
}

export function makeStudioDocument(
  author: Person,
  setting: StudioSetting,
  fields: { timeCreated: Date; bio: string; works: readonly SeedWork[] } & DocumentData,
): DocumentData {
  // Takes the works out of the fields so that the list itself isn't stored in the studio document.
  // It serves to find currentSongId, the last work's id, or an empty string if there are no works.
  const { works, ...rest } = fields;
  // The order matters: the defaults come first, and the setting and then the caller's fields
  // overwrite them. That is how a past performance replaces isPerformance: false.
  return {
    authorId: author.uid,
    tag: author.instrument,
    avatarConfiguration: getAvatarConfiguration(author),
    vectorAvatar: getVectorAvatar(author),
    timeZone: author.timeZone,
    isStarted: true,
    isPerformance: false,
    invites: [],
    blocklist: [],
    currentSongId: works.at(-1)?.id ?? '',
    ...setting,
    ...rest,
  };
}

/** Includes the log entries of the player and of each listener. */
export function toPastStudioDocuments(
  studio: PlayedStudio,
  setting: StudioSetting,
  now: Date,
  detailsKept: number,
): Documents {
  const { id, author, start, end, minutes, bio, isPrivate, isPerformance, visits, works } = studio;
  // The XP is split without overlap before the conversion: with xp 100, dailyXp 20 and listenerXp
  // 10, the base is 70 and the bonus 30, which the last two fields break down into 20 and 10. The
  // player's log entry holds the full 100.
  const documents: Documents = {
    [`studios/${id}`]: makeStudioDocument(author, setting, {
      timeCreated: start,
      timeEnded: end,
      bio,
      works,
      isPrivate,
      isPerformance,
      isEnded: true,
      isNotified: true,
      isFirst: id.endsWith('-1'),
      endReason: 'user-ended',
      totalMinutes: minutes,
      totalPracticeDuration: minutes * MINUTE,
      totalBreakDuration: 0,
      listenerTotalCount: visits.length,
      xpCount: toTenths(studio.xp - studio.dailyXp - studio.listenerXp),
      bonusXpCount: toTenths(studio.dailyXp + studio.listenerXp),
      bonusXpCountFromDailyProgress: toTenths(studio.dailyXp),
      bonusXpCountFromListeners: toTenths(studio.listenerXp),
    }),
    [`users/${author.uid}/user_studios_played/${id}`]: {
      studioId: id,
      authorId: author.uid,
      timeCreated: start,
      timeZone: author.timeZone,
      goalCount: getGoal(author),
      totalMinutes: minutes,
      tag: author.instrument,
      ...(!isPrivate && { bio }),
      isPrivate,
      isPerformance,
      xpCount: toTenths(studio.xp),
    },
  };
  for (const visit of visits) {
    documents[`users/${visit.person.uid}/user_studios_listened/${id}`] = {
      studioId: id,
      authorId: author.uid,
      timeCreated: visit.start,
      totalMinutes: visit.minutes,
      tag: author.instrument,
      bio,
      isPrivate,
      isPerformance,
      xpCount: toTenths(visit.xp),
    };
  }
  // Age counts from the start of the studio, and one exactly detailsKept old still gets its
  // details. The log entries must be written before this return, or older studios would vanish
  // from the history.
  if (now.getTime() - start.getTime() > detailsKept) return documents;
  for (const visit of visits) {
    documents[`studios/${id}/listeners/${visit.person.uid}`] = toListenerDocument(visit, true);
    if (visit.reactionCount > 0) {
      documents[`studios/${id}/studio_claps/${visit.person.uid}`] = { timeCreated: end };
    }
  }
  return Object.assign(documents, toPlaylistDocuments(id, works, start));
}

export interface OpenStudio {
  id: string;
  author: Person;
  minutesAgo: number;
  bio: string;
  works: readonly SeedWork[];
  listeners: readonly Person[];
}

export function toOpenStudioDocuments(studio: OpenStudio, setting: StudioSetting, now: Date): Documents {
  const { id, author, minutesAgo, bio, works, listeners } = studio;
  // Reused as the start of the playlist and of the listeners' arrivals, so they all fit the
  // studio's age.
  const timeCreated = new Date(now.getTime() - minutesAgo * MINUTE);
  // Spread into both the studio and its studios_live entry so that the two can't disagree.
  const state = { timeCreated, isPrivate: false, isEnded: false };
  const documents: Documents = {
    [`studios/${id}`]: makeStudioDocument(author, setting, {
      ...state,
      bio,
      works,
      timeEnded: null,
      maxBonusCount: 10,
      listenerTotalCount: listeners.length,
      totalPracticeDuration: minutesAgo * MINUTE,
      totalBreakDuration: 0,
    }),
    [`studios_live/${id}`]: {
      ...state,
      challengeId: setting.challengeId,
      invites: [],
    },
    ...toPlaylistDocuments(id, works, timeCreated),
  };
  for (const [index, person] of listeners.entries()) {
    // Spreads the arrivals evenly and keeps them between the opening and now. With 40 minutes and
    // two listeners the divisor is 4, so they arrive after 10 and 20 minutes.
    const start = new Date(
      timeCreated.getTime() + ((index + 1) * minutesAgo * MINUTE) / (listeners.length + 2),
    );
    const visit = { person, start, minutes: 0, commentCount: 1, reactionCount: index, reaction: '👏', xp: 0 };
    documents[`studios/${id}/listeners/${person.uid}`] = toListenerDocument(visit, false);
  }
  return documents;
}
