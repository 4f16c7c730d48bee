import { postQuestTeamAction } from './postQuestTeamAction';

export const createQuest = (questId: string, invitees: string[]) =>
  postQuestTeamAction({ action: 'create', questId, invitees }, 'Unable to create quest team');
