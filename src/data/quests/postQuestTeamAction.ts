import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerRequest } from '@/data/contract/ServerFunctions';
import type { QuestTeamResult } from '@/data/quests/contract/Quest';
import { questTeamConverter } from './questTeamConverter';

type TeamRequest = Extract<
  ServerRequest<'http-postQuestAction'>,
  { action: 'get' | 'create' | 'join' | 'leave' | 'update-notifications-enabled' }
>;

/** For the actions that answer with the team. */
export async function postQuestTeamAction(
  request: TeamRequest,
  failureText: string,
): Promise<QuestTeamResult> {
  const result = await makeApiCall('http-postQuestAction', request, failureText);
  return { ...result, team: questTeamConverter(result.team) };
}
