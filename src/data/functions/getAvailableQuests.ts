/*
 * Asks the quest function for its list; the action selects what it does.
 */
import { makeApiCall } from './makeApiCall';

export const getAvailableQuests = () =>
  makeApiCall('http-postQuestAction', { action: 'list-all' }, 'Unable to load available quests');
