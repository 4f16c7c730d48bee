import type { Stored } from '@/data/contract/Stored';
import { toWholeNumber } from '@/data/contract/toWholeNumber';
import { toXp } from '@/data/contract/toXp';
import type { DocumentData } from '@/platform/database/Database';

/** An entry of the signed-in user's listening log. */
export interface ListenedStudioRecord {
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
  /** The XP that listening earned. */
  listenXpCount: number;
  isPerformance: boolean;
}

/** Nothing for an entry without a time, which has no place in the log. */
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
