import type { Instant } from '@/format/dates';
import type { ChatroomAccess } from './Chatroom';
import type { QuestEndReason, QuestObjectiveType } from './quests';

export interface Quest {
  id: string;
  name: string;
  description: string;
  longDescription?: string;
  imageUrl: string;
  /** A team can start with this number of members. */
  minMembers: number;
  maxMembers: number;
  maxInvites: number;
  /** How long places are held for invited friends. */
  reservationDurationMinutes: number;
  questDurationMinutes: number;
  objectives: { description: string }[];
  reward: { items: { itemType: string; count: number }[] };
  activeTeamCount?: number;
}

export interface QuestProgressEntry {
  type: QuestObjectiveType;
  /** Like `target`, in tenths for the types in `IN_XP`. */
  current: number;
  target: number;
  description: string;
}

export interface QuestTeam {
  id: string;
  quest: Quest;
  members: string[];
  memberCount: number;
  invites: { inviteeId: string; inviterId: string }[];
  progress?: Record<string, QuestProgressEntry>;
  timeReservationEnded?: Instant;
  timeStarted?: Instant;
  /** The planned end while the quest is running. */
  timeEnded?: Instant;
  isEnded: boolean;
  endReason?: QuestEndReason;
}

export interface QuestTeamResult {
  /** Absent if the user has no team, or none was found. */
  team?: QuestTeam;
  chatroomAccess?: ChatroomAccess;
  member?: { isNotificationsEnabled?: boolean };
}

export interface QuestHistoryItem {
  /** The team's id. */
  id: string;
  quest: Quest;
  members: string[];
  timeStarted?: Instant;
  timeEnded?: Instant;
  endReason?: QuestEndReason;
}
