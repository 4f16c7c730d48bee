import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { WorkType } from '@/data/works/contract/WorkType';
import type { Instant } from '@/format/dates';

interface LiveStudioFields {
  id: string;
  /** Key of the instrument. */
  tag?: string;
  bio?: string;
  songName?: string;
  songComposer?: string;
  songType?: WorkType;
  isPerformance?: boolean;
  isInvited?: boolean;
  isNew?: boolean;
  listenerCount?: number;
  /** Increases the XP of listeners until it expires. */
  latestListenerXpBoost?: { timeExpires: Instant };
  goldenHourEventId?: string;
  authorId: string;
}

type AuthorFields = Pick<
  PublicUser,
  'level' | 'name' | 'avatarUrl' | 'isTeacher' | 'isFellow' | 'isRedacted' | 'isBlocked' | 'streakCount'
>;

/** The server sends the author's fields among those of the studio. */
export type SentLiveNowStudio = LiveStudioFields & AuthorFields & { authorBio?: string };

/** A studio in the live lists. */
export interface LiveNowStudio extends LiveStudioFields {
  author: AuthorFields & Pick<PublicUser, 'uid' | 'bio'> & { isNew?: boolean };
}
