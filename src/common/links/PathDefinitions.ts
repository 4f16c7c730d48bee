import { toQueryString } from '@/format/values';

/** Paths within the app to which links lead. A word after ":" is the placeholder of an id. */
export const PathDefinitions = Object.freeze({
  Dashboard: 'home',
  Live: 'live',
  Users: 'users/:userId',
  Me: 'me',
  Explore: 'explore',
  Activity: 'activity',
  Notifications: 'notifications',
  GroupPreview: 'groups/:groupId',
  MyGroups: 'groups',
  AppInviteAccepted: 'app-invite',
  Personalize: 'personalize',
  GroupChat: 'group-chats/:groupId',
  GroupInvites: 'group-invites',
  StudioSolo: 'studios/:studioId',
  CreateStudio: 'create-studio',
  StudiosVisited: 'studios-attended',
  StudiosPracticeTime: 'studios-completed',
  Shop: 'shop',
  ShopCategory: 'shop/:category',
  Inventory: 'inventory',
  Challenge: 'challenges/:challengeId',
  ChallengeHighlights: 'challenges/:challengeId/highlights',
  Work: 'songs/:songId',
  WorkQuestion: 'songs/:songId/questions/:postId',
  WorkPost: 'songs/:songId/posts/:postId',
  InviteFriends: 'invite-friends',
  QuestTeam: 'quests/:teamId',
} as const);

export type PathName = keyof typeof PathDefinitions;

type Query = Readonly<Record<string, string | undefined>>;

const withQuery = (path: string, query: Query) => [path, toQueryString(query)].filter(Boolean).join('?');

export const paths = {
  appInvite: (query: Query): string => withQuery(PathDefinitions.AppInviteAccepted, query),
  /** The path keeps its placeholder, because the id is in the query. */
  profile: (query: Query): string => withQuery(PathDefinitions.Users, query),
};
