import type { ChallengeFunctions } from '@/data/challenges/contract/ChallengeFunctions';
import type { GroupFunctions } from '@/data/groups/contract/GroupFunctions';
import type { NewsFunctions } from '@/data/news/contract/NewsFunctions';
import type { ProgressFunctions } from '@/data/progress/contract/ProgressFunctions';
import type { QuestFunctions } from '@/data/quests/contract/QuestFunctions';
import type { SearchFunctions } from '@/data/search/contract/SearchFunctions';
import type { ShopFunctions } from '@/data/shop/contract/ShopFunctions';
import type { StudioFunctions } from '@/data/studios/contract/StudioFunctions';
import type { UserFunctions } from '@/data/users/contract/UserFunctions';
import type { WorkFunctions } from '@/data/works/contract/WorkFunctions';

/**
 * The server functions by name: what the app sends and what it reads of the answer. The app and the local
 * services are both checked against it. A function with several actions has an entry for each of them.
 */
interface ServerFunctions
  extends StudioFunctions,
    WorkFunctions,
    UserFunctions,
    ProgressFunctions,
    GroupFunctions,
    ChallengeFunctions,
    QuestFunctions,
    ShopFunctions,
    NewsFunctions,
    SearchFunctions {}

export type ServerFunctionName = keyof ServerFunctions;

export type ServerRequest<Name extends ServerFunctionName> = ServerFunctions[Name]['request'];

type ReplyTo<Call, Request> = Call extends { request: infer Asked; reply: infer Reply }
  ? Request extends Asked
    ? Reply
    : never
  : never;

/** The answer to one request, or to any of the function's. */
export type ServerReply<Name extends ServerFunctionName, Request = ServerRequest<Name>> = ReplyTo<
  ServerFunctions[Name],
  Request
>;
