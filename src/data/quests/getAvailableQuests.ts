import { makeApiCall } from '@/data/calls/makeApiCall';

export const getAvailableQuests = () =>
  makeApiCall('http-postQuestAction', { action: 'list-all' }, 'Unable to load available quests');
