import type { AvatarConfiguration, VectorAvatar, VectorRoom } from '@/data/scenes/contract/vectors';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { StudioEndReason } from './StudioEndReason';
import type { XpBoost } from './XpBoost';

/** A studio: the document's fields, and below them what only the cached record knows. */
export interface StudioRecord extends CachedStudioFields {
  id: string;
  name: string;
  authorId: string;
  /** Key of the instrument. */
  tag?: string;
  bio: string;
  isPrivate?: boolean;
  /** A performance rather than practice. */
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
  /** Milliseconds, as is the time spent on breaks. */
  totalPracticeDuration: number;
  totalBreakDuration: number;

  isStarted?: boolean;
  isEnded?: boolean;
  /** The backend ended the studio, not the player. */
  isCloudEnd: boolean;
  endReason: StudioEndReason;
  /** Where the listeners are carried when this studio ends. */
  nextStudioId?: string;
  nextStudioAuthorId?: string;

  isFocus: boolean;
  isFeedback: boolean;
  /** Of a class that was held in the studio. */
  sessionId?: string;
  sessionAuthorName?: string;
  /** What the player wants to hear about. */
  request: string;
  /** Empty while nothing plays. */
  currentSongId: string;
  journal: string;
  notes: unknown[];
  listenerTotalCount: number;
  challengeId: string;
  goldenHourEventId?: string;

  avatarConfiguration?: AvatarConfiguration;
  vectorRoom: VectorRoom;
  vectorAvatar: VectorAvatar;

  maxBonusCount: number;
  xpCount: number;
  /** The sum of its three parts. */
  bonusXpCount: number;
  bonusXpCountFromDailyProgress: number;
  bonusXpCountFromListeners: number;
  bonusXpCountFromBoosts: number;
}

interface CachedStudioFields {
  author?: StudioAuthor;
  /** Those present now. */
  listenerCount?: number;
  listenerAvatars?: string[];
  activeXpBoosts?: XpBoost[];
  currentQuest?: object;
  boostsReceivedCount?: number;
  /** The figures of the ended studio are final. */
  isReady?: boolean;
  /** How many breaks, ends and the like have taken effect: tells late answers from new ones. */
  decisionCount?: number;
  /** When the backend gave the reply that the record holds, in milliseconds. */
  timeAnswered?: number;
  songIndex?: number;
  isInitialized?: boolean;
  isDemo?: boolean;
}

/** A sent user, or the signed-in user's own record: they count XP differently, so it is left out. */
export type StudioAuthor = Omit<PublicUser, 'xpCount'>;
