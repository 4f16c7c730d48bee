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
 * The server functions by name, with their requests and the parts of the replies that the app reads. The app
 * and the local services are both checked against this type. A function with several actions has one entry
 * for each.
 *
 * Requests with a `requestId` mustn't take effect twice. `callOnce.ts` lists them and adds the id, by which the backend
 * recognises repeats.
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

type FieldOf<Request> = Request extends unknown ? keyof Request : never;

/** The fields that some request of the function has. */
export type RequestField<Name extends ServerFunctionName> = FieldOf<ServerRequest<Name>>;

type ReplyTo<Call, Request> = Call extends { request: infer Asked; reply: infer Reply }
  ? Request extends Asked
    ? Reply
    : never
  : never;

/** The reply to one type of request, or to any request of the function. */
export type ServerReply<Name extends ServerFunctionName, Request = ServerRequest<Name>> = ReplyTo<
  ServerFunctions[Name],
  Request
>;
