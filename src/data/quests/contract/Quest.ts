import type { Instant } from '@/format/dates';
import type { ChatroomAccess } from './Chatroom';
import type { QuestEndReason, QuestObjectiveType } from './quests';

export interface Quest {
  id: string;
  name: string;
  description: string;
  longDescription?: string;
  imageUrl: string;
  /** With so many members a team can start. */
  minMembers: number;
  maxMembers: number;
  maxInvites: number;
  /** For so long the places of invited friends are held. */
  reservationDurationMinutes: number;
  questDurationMinutes: number;
  objectives: { description: string }[];
  reward: { items: { itemType: string; count: number }[] };
  activeTeamCount?: number;
}

export interface QuestProgressEntry {
  type: QuestObjectiveType;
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
  /** The planned end while the quest runs. */
  timeEnded?: Instant;
  isEnded: boolean;
  endReason?: QuestEndReason;
}

export interface QuestTeamResult {
  /** Absent while the user is in no team, or none was found. */
  team?: QuestTeam;
  chatroomAccess?: ChatroomAccess;
  member?: { isNotificationsEnabled?: boolean };
}

export interface QuestHistoryItem {
  /** The team's. */
  id: string;
  quest: Quest;
  members: string[];
  timeStarted?: Instant;
  timeEnded?: Instant;
  endReason?: QuestEndReason;
}
