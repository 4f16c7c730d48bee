import { postQuestTeamAction } from './postQuestTeamAction';
import { whenSet } from './whenSet';

/** Without a team the server finds one. */
export const joinQuest = (questId: string, teamId?: string) =>
  postQuestTeamAction({ action: 'join', questId, ...whenSet({ teamId }) }, 'Unable to join quest');
