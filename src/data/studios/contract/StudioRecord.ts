import { readStored } from '@/data/contract/fields';
import { toWholeNumber, toXp } from '@/data/contract/storedValues';
import {
  type AvatarConfiguration,
  defaultAvatarConfiguration,
  toVectorAvatar,
  toVectorRoom,
  type VectorAvatar,
  type VectorRoom,
} from '@/data/scenes/contract/vectors';
import { toInstrument } from '@/data/users/contract/instruments';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { DocumentData } from '@/platform/database/Database';
import { ServiceError } from '@/platform/ServiceError';
import type { StudioEndReason } from './studioEnd';
import { STUDIO_FIELDS } from './studioFields';
import type { XpBoost } from './XpBoost';

/** The fields of a studio's document, and those that only exist in the cached record. */
export interface StudioRecord extends CachedStudioFields {
  id: string;
  name: string;
  authorId: string;
  /** Key of the instrument. */
  tag?: string;
  bio: string;
  isPrivate?: boolean;
  /** A performance instead of a practice session. */
  isPerformance: boolean;
  isFirst: boolean;
  isFirstPublic: boolean;
  invites: string[];
  blocklist: string[];

  timeCreated: Date;
  timeScheduled: Date | null;
  timeEnded: Date | null;
  /** Start of the current break. */
  timeBreaked: Date | null;
  timeZone: string;
  breakMinutes: number;
  totalMinutes: number;
  /** In milliseconds, like `totalBreakDuration`. */
  totalPracticeDuration: number;
  totalBreakDuration: number;

  isStarted?: boolean;
  isEnded?: boolean;
  /** The backend ended the studio, not the player. */
  isCloudEnd: boolean;
  endReason: StudioEndReason;
  /** The studio to which the listeners are taken when this one ends. */
  nextStudioId?: string;
  nextStudioAuthorId?: string;

  isFocus: boolean;
  isFeedback: boolean;
  /** Set if the studio was part of a class. */
  sessionId?: string;
  sessionAuthorName?: string;
  /** What the player would like feedback on. */
  request: string;
  /** Empty while nothing plays. */
  currentSongId: string;
  notes: unknown[];
  listenerTotalCount: number;
  challengeId: string;
  goldenHourEventId?: string;

  avatarConfiguration?: AvatarConfiguration;
  vectorRoom: VectorRoom;
  vectorAvatar: VectorAvatar;

  maxBonusCount: number;
  xpCount: number;
  /** The sum of the three parts below. */
  bonusXpCount: number;
  bonusXpCountFromDailyProgress: number;
  bonusXpCountFromListeners: number;
  bonusXpCountFromBoosts: number;
}

interface CachedStudioFields {
  author?: PublicUser;
  /** The listeners who are present now. */
  listenerCount?: number;
  listenerAvatars?: string[];
  activeXpBoosts?: XpBoost[];
  currentQuest?: object;
  boostsReceivedCount?: number;
  /** Whether the figures of an ended studio are final. */
  isReady?: boolean;
  /** Counts breaks, ends and similar decisions, so that replies to older requests can be recognised. */
  decisionCount?: number;
  /** When the backend sent the latest reply in this record, in milliseconds. */
  timeAnswered?: number;
  songIndex?: number;
  isInitialized?: boolean;
  isDemo?: boolean;
}

export function studioFromFirestore(data: DocumentData | undefined, id: string): StudioRecord {
  if (!data) throw new ServiceError('not-found', 'No studio found');
  const studio = readStored<StudioRecord>(data, STUDIO_FIELDS);
  if (!studio.timeCreated) throw new Error('The studio document has no timeCreated');
  return {
    id,
    name: studio.name ?? '',
    authorId: studio.authorId ?? '',
    tag: studio.tag ?? undefined,
    bio: studio.bio ?? '',
    isPrivate: studio.isPrivate ?? undefined,
    isPerformance: studio.isPerformance ?? false,
    isFirst: studio.isFirst ?? false,
    isFirstPublic: studio.isFirstPublic ?? false,
    invites: studio.invites ?? [],
    blocklist: studio.blocklist ?? [],

    timeCreated: studio.timeCreated,
    timeScheduled: studio.timeScheduled ?? null,
    timeEnded: studio.timeEnded ?? null,
    timeBreaked: studio.timeBreaked ?? null,
    timeZone: studio.timeZone ?? '',
    breakMinutes: studio.breakMinutes ?? 0,
    totalMinutes: toWholeNumber(studio.totalMinutes),
    totalPracticeDuration: studio.totalPracticeDuration ?? 0,
    totalBreakDuration: studio.totalBreakDuration ?? 0,

    isStarted: studio.isStarted ?? undefined,
    isEnded: studio.isEnded ?? undefined,
    isCloudEnd: studio.isCloudEnd ?? false,
    endReason: studio.endReason ?? 'unknown',
    nextStudioId: studio.nextStudioId ?? undefined,
    nextStudioAuthorId: studio.nextStudioAuthorId ?? undefined,

    isFocus: studio.isFocus ?? false,
    isFeedback: studio.isFeedback ?? false,
    sessionId: studio.sessionId ?? undefined,
    sessionAuthorName: studio.sessionAuthorName ?? undefined,
    request: studio.request ?? '',
    currentSongId: studio.currentSongId ?? '',
    notes: studio.notes ?? [],
    listenerTotalCount: studio.listenerTotalCount ?? 0,
    challengeId: studio.challengeId ?? '',
    goldenHourEventId: studio.goldenHourEventId ?? undefined,

    avatarConfiguration: studio.avatarConfiguration ?? undefined,
    vectorRoom: toVectorRoom(studio.vectorRoom),
    vectorAvatar: toVectorAvatar(studio.vectorAvatar, toInstrument(studio.tag)),

    maxBonusCount: studio.maxBonusCount ?? 0,
    xpCount: toXp(studio.xpCount),
    bonusXpCount: toXp(studio.bonusXpCount),
    bonusXpCountFromDailyProgress: toXp(studio.bonusXpCountFromDailyProgress),
    bonusXpCountFromListeners: toXp(studio.bonusXpCountFromListeners),
    bonusXpCountFromBoosts: toXp(studio.bonusXpCountFromBoosts),
  };
}

/** For the player who has just opened the studio. Fields that only replies contain get default values. */
export function studioConverter(data: DocumentData | undefined, id: string): StudioRecord {
  const studio = studioFromFirestore(data, id);
  return {
    ...studio,
    author: { uid: studio.authorId },
    avatarConfiguration: studio.avatarConfiguration ?? defaultAvatarConfiguration(studio.vectorAvatar),
    listenerCount: Number(data?.listenerCount ?? 0),
    songIndex: Math.round(Number(data?.songIndex ?? 0)),
  };
}
