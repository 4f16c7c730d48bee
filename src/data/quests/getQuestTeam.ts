import { postQuestTeamAction } from './postQuestTeamAction';

/** Without an id the user's current team. */
export const getQuestTeam = (teamId?: string) =>
  postQuestTeamAction({ action: 'get', teamId }, 'Unable to get current quest');
