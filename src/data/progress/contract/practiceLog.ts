import { type Stored, toWholeNumber, toXp } from '@/data/contract/storedValues';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { getIanaTimezone } from '@/format/timeZones';
import type { DocumentData } from '@/platform/database/Database';

/** Fetched in addition to the log's documents. */
interface ListedStudio {
  author?: PublicUser;
  reactionCount?: number;
  /** Whether the signed-in user has reacted. */
  hasReaction?: boolean;
}

/** An entry of a user's practice log. */
export interface PlayedStudioRecord extends ListedStudio {
  id: string;
  bio: string;
  timeCreated: Date;
  timeZone: string;
  /** The user's weekly goal at that time; -1 if there was none. */
  goalCount: number;
  totalMinutes: number;
  studioId?: string;
  isPrivate: boolean;
  /** A class held by `sessionAuthorName`, not a studio of the user's own. */
  isSession: boolean;
  sessionAuthorName: string;
  /** Key of the instrument. */
  tag: string;
  authorId: string;
  /** A missed day that was patched with a streak freeze. */
  isStreakSaver: boolean;
  xpCount: number;
  isPerformance: boolean;
  recordingCount: number;
}

/** `ownerId` is the user whose log this is. */
export function playedStudioConverter(data: DocumentData, id: string, ownerId: string): PlayedStudioRecord {
  const studio = data as Stored<PlayedStudioRecord>;
  return {
    id,
    bio: studio.bio?.trim() ?? '',
    timeCreated: studio.timeCreated ?? new Date(),
    timeZone: getIanaTimezone(studio.timeZone ?? ''),
    goalCount: studio.goalCount ?? -1,
    totalMinutes: toWholeNumber(studio.totalMinutes),
    studioId: studio.studioId ?? undefined,
    isPrivate: studio.isPrivate ?? false,
    isSession: studio.isSession ?? false,
    sessionAuthorName: studio.sessionAuthorName ?? '',
    tag: studio.tag ?? 'music',
    authorId: studio.authorId ?? ownerId,
    isStreakSaver: studio.isStreakSaver ?? false,
    xpCount: toXp(studio.xpCount),
    isPerformance: studio.isPerformance ?? false,
    recordingCount: studio.recordingCount ?? 0,
  };
}

/** An entry of the signed-in user's listening log. */
export interface ListenedStudioRecord extends ListedStudio {
  id: string;
  bio: string;
  totalMinutes: number;
  studioId?: string;
  isPrivate: boolean;
  authorId: string;
  isSession: boolean;
  /** Key of the instrument. */
  tag: string;
  timeCreated: Date;
  /** XP earned by listening. */
  listenXpCount: number;
  isPerformance: boolean;
}

/** Returns nothing for an entry without a time, which has no place in the log. */
export function listenedStudioConverter(data: DocumentData, id: string): ListenedStudioRecord | undefined {
  const studio = data as Stored<ListenedStudioRecord & { xpCount: number }>;
  if (!studio.timeCreated) return undefined;
  return {
    id,
    bio: studio.bio?.trim() ?? '',
    totalMinutes: toWholeNumber(studio.totalMinutes),
    studioId: studio.studioId ?? undefined,
    isPrivate: studio.isPrivate ?? false,
    authorId: studio.authorId ?? '',
    isSession: studio.isSession ?? false,
    tag: studio.tag ?? 'music',
    timeCreated: studio.timeCreated,
    listenXpCount: toXp(studio.xpCount),
    isPerformance: studio.isPerformance ?? false,
  };
}
