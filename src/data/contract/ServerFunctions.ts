import type { ChallengeFunctions } from '@/data/challenges/contract/ChallengeFunctions';
import type { GroupFunctions } from '@/data/groups/contract/GroupFunctions';
import type { Announcement } from '@/data/news/contract/Announcement';
import type { AppStatus } from '@/data/news/contract/AppStatus';
import type { ProgressFunctions } from '@/data/progress/contract/ProgressFunctions';
import type { QuestFunctions } from '@/data/quests/contract/QuestFunctions';
import type { ShopFunctions } from '@/data/shop/contract/ShopFunctions';
import type { StudioFunctions } from '@/data/studios/contract/StudioFunctions';
import type { UserFunctions } from '@/data/users/contract/UserFunctions';
import type { WorkFunctions } from '@/data/works/contract/WorkFunctions';
import type { Done } from './replies';

/**
 * The server functions by name: what the app sends and what it reads of the answer. The app and the local
 * services are both checked against it. A function with several actions has an entry for each of them.
 */
export interface ServerFunctions
  extends StudioFunctions,
    WorkFunctions,
    UserFunctions,
    ProgressFunctions,
    GroupFunctions,
    ChallengeFunctions,
    QuestFunctions,
    ShopFunctions,
    AppFunctions {}

interface AppFunctions {
  'http-getAppStatus': { request: object; reply: AppStatus };
  'http-postAnnouncementAction':
    | { request: { action: 'get' }; reply: { unreadAnnouncement?: Announcement | null } }
    | { request: { action: 'mark-read'; announcementId: string }; reply: Done };
  'http-getAlgoliaToken': { request: { indices: SearchIndex[] }; reply: SearchKeys };
  'http-getMeilisearchToken': { request: { indices: SearchIndex[] }; reply: SearchKeys };
}

export type SearchIndex = 'users' | 'groups' | 'songs';
export interface SearchKey {
  token: string;
}
type SearchKeys = Partial<Record<SearchIndex, SearchKey>>;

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
