import { whenSet } from '@/data/calls/whenSet';
import { postQuestTeamAction } from './postQuestTeamAction';

/** Without a team the server finds one. */
export const joinQuest = (questId: string, teamId?: string) =>
  postQuestTeamAction({ action: 'join', questId, ...whenSet({ teamId }) }, 'Unable to join quest');
