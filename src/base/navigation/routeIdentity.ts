import type { RootParams, RouteName } from './RootParams';

type Identities = { [Name in RouteName]?: (params: RootParams[Name]) => string };

/** Opening one of these routes returns to an open screen with the same identity, if there is one. */
const IDENTITIES: Identities = {
  Profile: (params) => `user_profile-${params?.userId ?? 'me'}`,
  Work: (params) => `work-${params.songId}`,
  GroupChat: (params) => `group_chat-${params.groupId}`,
  GroupReply: (params) => `group_reply-${params.threadId}`,
  ChallengeSendHighlight: (params) => `challenge-${params.challengeId}`,
  UserQuestHistory: (params) => `user_quest_history-${params?.userId ?? 'me'}`,
  QuestBadgeDetail: (params) => `user_quest_badge_detail-${params.userId}-${params.badge.id}`,
};

export const routeIdentity = (name: string, params: unknown): string | undefined =>
  (IDENTITIES[name as RouteName] as ((params: unknown) => string) | undefined)?.(params);
