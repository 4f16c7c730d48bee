import type { QuestTeamResult } from '@/data/records/Quest';
import { makeApiCall } from './makeApiCall';
import { questTeamConverter } from './questTeamConverter';
import type { ServerRequest } from './ServerFunctions';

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
