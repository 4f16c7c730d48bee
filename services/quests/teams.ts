import type { Quest, QuestProgressEntry, QuestTeam } from '@/data/quests/contract/Quest';
import { ServiceError } from '@/platform/ServiceError';
import type { DocumentStore, Known } from '../database/DocumentStore';

/** In quests/{id}. Targets of XP are in tenths, like all stored XP. */
export interface StoredQuest extends Omit<Quest, 'id' | 'activeTeamCount' | 'objectives'> {
  objectives: Pick<QuestProgressEntry, 'type' | 'target' | 'description'>[];
}

/** In quest_teams/{id}, with what its members did in "activities" below. */
export interface StoredTeam extends Pick<QuestTeam, 'members' | 'invites' | 'isEnded' | 'endReason'> {
  questId: string;
  progress: Record<string, QuestProgressEntry>;
  /** When the newest member came. */
  timeJoined: Date;
  timeReservationEnded?: Date;
  timeStarted?: Date;
  timeEnded?: Date;
  /** The start has been announced. */
  isStarted?: boolean;
  /** Members who want no pushes about it. */
  muted?: string[];
}

export type Team = Known<StoredTeam>;

export const toTeamPath = (teamId: string) => `quest_teams/${teamId}`;

export const listTeams = (store: DocumentStore): Team[] => store.all<StoredTeam>('quest_teams');

/** Everybody is in one team at a time; an ended one counts no more. */
export const findCurrentTeam = (store: DocumentStore, uid: string): Team | undefined =>
  listTeams(store).find(({ data }) => !data.isEnded && data.members.includes(uid));

export function readTeam(store: DocumentStore, teamId: string): StoredTeam {
  const team = store.get<StoredTeam>(toTeamPath(teamId));
  if (!team) throw new ServiceError('not-found', 'There is no such quest team.');
  return team;
}

export function readQuest(store: DocumentStore, questId: string): StoredQuest & { id: string } {
  const quest = store.get<StoredQuest>(`quests/${questId}`);
  if (!quest) throw new ServiceError('not-found', 'There is no such quest.');
  return { ...quest, id: questId };
}

export function toQuestTeam(store: DocumentStore, id: string, team: StoredTeam): QuestTeam {
  const { questId, members, timeJoined, isStarted, muted, ...shown } = team;
  return { ...shown, id, quest: readQuest(store, questId), members, memberCount: members.length };
}
