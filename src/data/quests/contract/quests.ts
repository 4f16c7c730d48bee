import type { QuestActivity } from './QuestActivity';

export const QuestObjectiveType = {
  XP: 'xp',
  PlayerXp: 'player-xp',
  ListenerXp: 'listener-xp',
  StudiosVisits: 'studio-visits',
  BouquetUse: 'bouquet-use',
  FireworkUse: 'firework-use',
  PotionUse: 'potion-use',
} as const;
export type QuestObjectiveType = (typeof QuestObjectiveType)[keyof typeof QuestObjectiveType];

/** Objectives that are measured in XP. */
export const IN_XP: readonly QuestObjectiveType[] = [
  QuestObjectiveType.XP,
  QuestObjectiveType.PlayerXp,
  QuestObjectiveType.ListenerXp,
];

export const QuestEndReason = {
  Completed: 'completed',
  Expired: 'expired',
  Forfeited: 'forfeited',
} as const;
export type QuestEndReason = (typeof QuestEndReason)[keyof typeof QuestEndReason];

export const ActivityReactionEmoji = { Clap: '👏' } as const;

/** Distinguishes the activities of quest teams from those in the community's feed. */
export const isQuestActivity = (activity: object): activity is QuestActivity => 'teamId' in activity;

export const isStudioActivity = (activity: object): activity is { studioId: string } =>
  'studioId' in activity;
