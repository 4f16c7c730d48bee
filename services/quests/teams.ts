import type { Quest, QuestProgressEntry, QuestTeam } from '@/data/quests/contract/Quest';
import { ServiceError } from '@/platform/ServiceError';
import { isBlockBetween } from '../access/relations';
import type { DocumentStore, Known } from '../database/DocumentStore';

/** Stored in quests/{id}. XP targets are in tenths, like all stored XP. */
export interface StoredQuest extends Omit<Quest, 'id' | 'activeTeamCount' | 'objectives'> {
  objectives: Pick<QuestProgressEntry, 'type' | 'target' | 'description'>[];
}

/** Stored in quest_teams/{id}, with the members' activities in a collection below. */
export interface StoredTeam extends Pick<QuestTeam, 'members' | 'invites' | 'isEnded' | 'endReason'> {
  questId: string;
  progress: Record<string, QuestProgressEntry>;
  /** When the newest member joined. */
  timeJoined: Date;
  timeReservationEnded?: Date;
  timeStarted?: Date;
  timeEnded?: Date;
  /** Whether the start has been announced. */
  isStarted?: boolean;
  /** Members who don't want pushes about the team. */
  muted?: string[];
}

export type Team = Known<StoredTeam>;

export const toTeamPath = (teamId: string) => `quest_teams/${teamId}`;

export const listTeams = (store: DocumentStore): Team[] => store.all<StoredTeam>('quest_teams');

/** People can only be in one running team at a time. */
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

/** An invitation holds as long as neither of the two has blocked the other. */
export const listInvites = (store: DocumentStore, { invites }: StoredTeam): StoredTeam['invites'] =>
  invites.filter(({ inviteeId, inviterId }) => !isBlockBetween(store, inviteeId, inviterId));

export function toQuestTeam(store: DocumentStore, id: string, team: StoredTeam): QuestTeam {
  const { questId, members, timeJoined, isStarted, muted, ...shown } = team;
  return {
    ...shown,
    id,
    quest: readQuest(store, questId),
    members,
    memberCount: members.length,
    invites: listInvites(store, team),
  };
}
