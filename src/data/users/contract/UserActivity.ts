import { type Stored, toXp } from '@/data/contract/storedValues';
import type { QuestActivityMetadata, QuestActivityType } from '@/data/quests/contract/QuestActivity';
import type { DocumentData } from '@/platform/database/Database';

/** What somebody whom the signed-in user follows has done in a studio. */
export interface UserActivity {
  id: string;
  type: QuestActivityType;
  timeCreated: Date;
  userId: string;
  /** Empty if no studio is concerned. */
  studioId: string;
  metadata: QuestActivityMetadata;
  reactionCount?: number;
  /** Whether the signed-in user has reacted. */
  hasReaction?: boolean;
}

export function userActivityConverter(data: DocumentData, id: string): UserActivity {
  const activity = data as Stored<UserActivity> & Pick<UserActivity, 'type' | 'userId'>;
  const metadata = activity.metadata ?? {};
  return {
    id,
    type: activity.type,
    timeCreated: activity.timeCreated ?? new Date(),
    userId: activity.userId,
    studioId: metadata.studioId ?? '',
    metadata: { ...metadata, xp: toXp(metadata.xp) },
  };
}
