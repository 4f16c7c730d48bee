import type { SentRecording } from '@/data/works/contract/Recording';
import type { WorkType } from '@/data/works/contract/WorkType';

/** Documents as they lie in the database, with the fields that the services read. XP is stored in tenths. */

export interface StoredUser {
  name: string;
  createdAt: Date;
  avatarUrl?: string;
  username?: string;
  instrument?: string;
  currentChallenge?: string;
  bio?: string;
  level?: string;
  studioMedia?: string[];
  xpCount?: number;
  streakCount?: number;
  goalCount?: number;
  rank?: number;
  setId?: string;
  timeZone?: string;
  defaultTimeZone?: string;
  userTimeOffset?: number;
  blocklist?: string[];
  isFriendEnabled?: boolean;
  isPushEnabled?: boolean;
  isOptOutLeague?: boolean;
  isDeleted?: boolean;
  isTeacher?: boolean;
  isFellow?: boolean;
  isFeatured?: boolean;
  followerCount?: number;
  timeUsernameChanged?: Date;
}

export interface StoredXpBoost {
  itemType: string;
  boostFactor: number;
  quantity: number;
  userId: string;
  timeCreated: Date;
  timeExpires: Date;
}

export interface StoredStudio {
  authorId: string;
  tag: string;
  timeCreated: Date;
  isEnded: boolean;
  isPrivate: boolean;
  bio?: string;
  timeEnded?: Date | null;
  timeBreaked?: Date | null;
  timeZone?: string;
  isPerformance?: boolean;
  currentSongId?: string;
  challengeId?: string;
  goldenHourEventId?: string | null;
  invites?: string[];
  blocklist?: string[];
  totalBreakDuration?: number;
  /** The breaks that are over. */
  breaks?: { timeStarted: Date; timeEnded: Date }[];
  listenerTotalCount?: number;
  totalMinutes?: number;
  xpCount?: number;
  bonusXpCount?: number;
  bonusXpCountFromBoosts?: number;
  bonusXpCountFromDailyProgress?: number;
  bonusXpCountFromListeners?: number;
  boostsReceivedCount?: number;
  rewards?: Record<string, { itemType: string; count: number }>;
  /** Every boost that was used here, running or over. */
  xpBoosts?: StoredXpBoost[];
  /** The player's last sign of life; seeded players have none before they first act. */
  timeSeen?: Date;
  /** False from the end until the figures are counted; absent in studios that were never counted here. */
  isReady?: boolean;
}

export interface StoredListener {
  tag: string;
  isEnded: boolean;
  /** The first arrival. */
  timeCreated: Date;
  /** The latest arrival, of a listener who came back. */
  timeJoined?: Date;
  isPreview?: boolean;
  /** The last sign of life; seeded listeners have none before they first act. */
  timeSeen?: Date;
  /** Gone without a goodbye: the next sign of life means that the visit goes on. */
  isLost?: boolean;
  /** Over all visits to the studio. */
  listenedDuration?: number;
  /** What boosts have added to it, over all visits too. */
  boostedMinutes?: number;
  xpCount?: number;
  /** What the latest visit alone has brought. */
  visitXpCount?: number;
  boostsGivenCount?: number;
}

/** A work in the catalogue, in a user's library or in a studio's playlist. */
export interface StoredSong {
  name: string;
  composer?: string;
  songType?: WorkType;
  imageUrl?: string;
  source?: string;
  authorId?: string;
  playCount?: number;
  isRemoved?: boolean;
}

interface StoredWritten {
  authorId: string;
  body: string;
  instrument: string;
  timeCreated: Date;
  upvoteCount: number;
  downvoteCount: number;
}

/** About a work; a comment names its parent, an answer its question, where others have an empty text. */
export interface StoredWorkPost extends StoredWritten {
  parentPostId: string;
  questionId: string;
  isAnswer: boolean;
  mediaUrls: string[];
  relatedWorks: string[];
  tags: string[];
  commentCount: number;
}

export interface StoredWorkQuestion extends StoredWritten {
  answerCount: number;
}

/** An audio clip of its owner. */
export interface StoredRecording extends Omit<SentRecording, 'recordingId' | 'timeCreated'> {
  timeCreated: Date;
  /** Part of the address at which its sound is awaited; gone once that has come. */
  uploadKey?: string;
}

/** A row of a user's log of studios played or listened to. */
export interface StoredLogRow {
  studioId: string;
  authorId: string;
  timeCreated: Date;
  totalMinutes: number;
  timeZone?: string;
  /** The weekly goal of that time; -1 when there was none. */
  goalCount?: number;
  isStreakSaver?: boolean;
  xpCount?: number;
}
