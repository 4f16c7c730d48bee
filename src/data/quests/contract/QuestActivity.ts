import type { Instant } from '@/format/dates';

export const QuestActivityType = {
  StudioPlay: 'studio-play',
  StudioListen: 'studio-listen',
  StudioVisit: 'studio-visit',
  TeamJoin: 'team-join',
  TeamLeave: 'team-leave',
  BouquetUsed: 'bouquet-used',
  FireworkUsed: 'firework-used',
  PotionUsed: 'potion-used',
} as const;
export type QuestActivityType = (typeof QuestActivityType)[keyof typeof QuestActivityType];

/** Something that a member has done for the team. */
export interface QuestActivity {
  id: string;
  teamId: string;
  userId: string;
  type: QuestActivityType;
  timeCreated: Instant;
  metadata?: QuestActivityMetadata;
  /** The people who reacted, by emoji, oldest first. */
  reactions?: Record<string, { userId: string; timeCreated: Instant }[]>;
}

export interface QuestActivityMetadata {
  studioId?: string;
  studioAuthorId?: string;
  instrument?: string;
  isPerformance?: boolean;
  isPrivate?: boolean;
  goldenHourEventId?: string;
  itemType?: string;
  count?: number;
  totalMinutes?: number;
  xp?: number | null;
}
