import { postQuestTeamAction } from './postQuestTeamAction';

export const leaveQuest = () => postQuestTeamAction({ action: 'leave' }, 'Unable to leave quest');
