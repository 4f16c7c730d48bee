import type { NavigatorScreenParams } from '@react-navigation/native';
import type { ActionMenuParams, PopoverParams } from './DialogParams';

export type RouteAnimation = 'fade' | 'slide_from_bottom' | 'slide_from_right' | 'none' | 'default';

/** In the order of the navigator, whose index selects one. The tab bar has an order of its own. */
export const TAB_NAMES = ['Dashboard', 'Live', 'Activity', 'Explore'] as const;
export type TabName = (typeof TAB_NAMES)[number];
type TabParams = Record<TabName, undefined>;

export type DrawerParams = {
  LoggedInTabs: NavigatorScreenParams<TabParams> | undefined;
};

/** The pages of "SignIn". */
export type SignInParams = {
  Signin: undefined;
  'Phone Input': undefined;
  Email: undefined;
  Exists: { isPhone: true } | undefined;
};

/** The pages within other routes. */
export type LeagueParams = Record<'LeagueLeaders' | 'LeagueRules', undefined>;
export type ChallengeParams = Record<'Detail' | 'Guide' | 'Challenge Members', undefined> & {
  Preview: { tab: 'progress' | 'highlights' } | undefined;
  'Challenge Reply': { threadId: string };
};
export type ReportParams = Record<'Report Main' | 'Report Detail', undefined>;
export type GroupCreateParams = Record<'GroupCreateBase' | 'GroupCreateDetail', undefined>;

/** A route's own parameters, and the page to show within it; by default, the first one. */
type WithPages<Pages extends object, Own = unknown> = Own & Partial<NavigatorScreenParams<Pages>>;

/** Whose practice log is shown, and the time zone in which its days begin. */
export interface PracticeLogOwner {
  uid: string;
  name: string;
  username?: string;
  avatarUrl?: string;
  /** Key of the instrument. */
  tag: string;
  goalCount: number;
  timeZone?: string | null;
  defaultTimeZone?: string;
  /** Milliseconds behind UTC. */
  userTimeOffset?: number;
}

export interface OpenedClip {
  id: string;
  uri: string;
  passage: string;
  songId?: string;
  songName?: string;
  studioId?: string;
  note?: string;
  isFavorite?: boolean;
  /** Seconds. */
  duration?: number;
}

/** A quest for which the user finds or creates a team. */
interface OpenedQuest {
  id: string;
  maxInvites: number;
  reservationDurationMinutes: number;
}

interface PreviewedQuest extends OpenedQuest {
  name: string;
  description: string;
  imageUrl: string;
  minMembers: number;
  maxMembers: number;
  questDurationMinutes: number;
  objectives: { description: string }[];
  reward: { items: { itemType: string; count: number }[] };
}

export interface OpenedQuestBadge {
  id: string;
  questId: string;
  name: string;
  avatarUrl: string;
  completionCount: number;
  /** Milliseconds. */
  fastestCompletionDuration: number;
  fastestCompletionTeamId?: string;
}

/** An ended studio, and the one to which its audience has moved on. */
type StudioResultParams = {
  studioId: string;
  studio?: { nextStudioId?: string; nextStudioAuthorId?: string };
};

/** The routes before sign-in, and those right after a sign-up. */
export type OnboardParams = {
  Welcome: undefined;
  SignIn: WithPages<SignInParams> | undefined;
  ResetPassword: undefined;
  OnboardAge: undefined;
  OnboardName: undefined;
  OnboardEmail: undefined;
  OnboardPassword: undefined;
  OnboardCreated: undefined;
  OnboardInstrument: undefined;
  OnboardForm: { type: 'virel-focus' };
  OnboardConfettiHorn: { text: string };
  OnboardGoal: undefined;
  OnboardRewards: undefined;
  OnboardPush: undefined;
};

/** All routes, with the parameters that their screens read. */
export type RootParams = OnboardParams & {
  LoggedInDrawer: NavigatorScreenParams<DrawerParams> | undefined;
  Personalize: undefined;
  PersonalizeAvatar: undefined;
  PersonalizeRoom: undefined;
  PersonalizeInstrument: { isDark?: boolean } | undefined;
  CreateStudio: { onboardFirstStudio?: boolean; perform?: boolean | string; songId?: string } | undefined;
  /** `isPrivate` is given only when the studio has just been created. */
  StudioPerformance: { studioId: string; isPrivate?: boolean; animation?: RouteAnimation };
  StudioSoloPage: undefined;
  StudioDemo: undefined;
  StudioPlaylist: { studioId: string };
  StudioAudience: { studioId: string };
  StudioRecord: { studioId: string };
  StudioGiftSheet: { studioId: string; giftType: string };
  StudioPlayerBreak: { studioId: string };
  StudioCompleteStats: { studioId: string };
  StudioCompleteBonus: StudioResultParams;
  StudioCompleteStreak: StudioResultParams;
  StudioCompleteBadge: StudioResultParams;
  StudioCompleteToken: StudioResultParams;
  StudioCompleteRecording: StudioResultParams;
  StudioCompleteEarned: StudioResultParams;
  StudioCompleteTeleport: StudioResultParams;
  StudioCompleteReminder: StudioResultParams;
  StudioCompleteListenerSummary: { studioId: string };
  StudioCompleteGoalReachedScreen: StudioResultParams;
  StudioCompleteAudience: { studioId: string; isLight: boolean };
  StudioFeedback: { studioId: string; isLight: boolean };
  /** `listenXpCount` is the XP that the user earned there as a listener. */
  StudioDetail: { studioId: string; listenXpCount?: number };
  /** `day`, such as "2024-03-05", is a day of the user's practice log, in that log's time zone. */
  StudiosPlayedOnDay: Pick<PracticeLogOwner, 'timeZone' | 'userTimeOffset' | 'defaultTimeZone'> & {
    userId: string;
    day: string;
  };
  /** Without `forUser`, it shows the signed-in user's own log. */
  WeeklyPractice: { forUser?: PracticeLogOwner; isCalendar?: boolean } | undefined;
  PracticeTime: undefined;
  StudiosVisited: undefined;
  WorksList: { userId: string };
  League: WithPages<LeagueParams> | undefined;
  MyGroups: undefined;
  YearSummaryScreen: undefined;
  RecentStudios: undefined;
  RecordingList: undefined;
  /** Without an `id`, it lists the clips that have no work. */
  RecordingListScreen: { song: { id?: string; name?: string; recordingCount: number } };
  RecordingPlayScreen: { recording: OpenedClip; isDark?: boolean };
  GoalEditScreen: undefined;
  ImageLightbox: { imageUri: string };
  Profile: { userId?: string; source?: string } | undefined;
  ProfileEdit: undefined;
  /** With `studioId`, a report is about that studio. */
  ProfileSheet: { userId: string; isDark?: boolean; studioId?: string; isPassiveListening?: boolean };
  ProfileBadges: undefined;
  ProfileUsername: undefined;
  ProfileGroups: undefined;
  ProfileFollowers: { userId: string; followType: 'followers' | 'following' };
  /** `_workType` is a `WorkType`; without it, the user chooses one. */
  CreateWork: { _workType?: number } | undefined;
  WorksRecent: undefined;
  Work: { songId: string };
  WorkLeaders: { songId: string };
  /** With `question`, the post is an answer to it. */
  WorkPostCreate: {
    songId: string;
    question?: { questionId: string; body?: string; author?: { name?: string } };
  };
  WorkQuestionCreate: { songId: string };
  WorkPost: { songId: string; postId: string };
  WorkQuestion: { songId: string; postId: string };
  Challenge: WithPages<ChallengeParams, { challengeId?: string }> | undefined;
  ChallengeSendHighlight: { challengeId: string };
  Report: WithPages<ReportParams> | undefined;
  Level: undefined;
  ExploreWorks: undefined;
  ExplorePeople: undefined;
  GroupsPublic: { exploreType?: string } | undefined;
  GroupInvites: undefined;
  GroupPreview: { groupId: string };
  /** `threadId` is the id of the message that is answered, which `useThreadStore` holds. */
  GroupReply: { groupId: string; threadId: string };
  GroupDetail: { groupId: string };
  GroupMembers: { groupId: string };
  GroupMembersProfileSheet: { groupId: string; userId: string };
  GroupHighlights: { groupId: string };
  GroupGuide: { groupId: string };
  GroupEdit: { groupId: string };
  FTEGroupsForYou: undefined;
  FTEMakeFriends: undefined;
  InviteFriendsScreen: undefined;
  GroupCreate: WithPages<GroupCreateParams, { isPublic: boolean }>;
  /** Without `canGoBack`, the group has just been created. */
  GroupInvite: { groupId: string; canGoBack?: boolean };
  GroupChat: { groupId: string; animation?: RouteAnimation };
  AppInviteAccepted:
    | {
        inviteForId?: string;
        inviteFromId?: string;
        inviteFromGroup?: string;
        inviteFromGroupFromUserId?: string;
      }
    | undefined;
  AppStoreReviewPopover: undefined;
  Inventory: undefined;
  /** With `isDemo`, the page explains what tokens are for. */
  Shop: { isDemo?: boolean } | undefined;
  ShopCategory: { category: string; animation?: RouteAnimation };
  ItemPurchased: {
    purchasedItem: { title: string; description: string; imageUrl: string };
    quantity: number;
  };
  Quests: undefined;
  AvailableQuestsInfo: undefined;
  QuestPreview: { quest: PreviewedQuest };
  /** With `showErrorToast`, an invited user learns why it is too late to join. */
  QuestDetails: { teamId: string; showErrorToast?: boolean };
  QuestTeam: { teamId: string };
  QuestInfo: { teamId: string; chatroomId?: string };
  QuestChat: { teamId: string };
  FindQuestTeam: { quest: OpenedQuest };
  CreateQuestTeam: { quest: OpenedQuest };
  UserQuestHistory: { userId?: string } | undefined;
  QuestBadgeHome: undefined;
  QuestBadgeDetail: { userId: string; badge: OpenedQuestBadge };
  Notifications: undefined;
  SettingsPreferences: undefined;
  SettingsStudioAlerts: undefined;
  SettingsInvitations: undefined;
  SettingsStreakRepair: undefined;
  SettingsReminders: undefined;
  SettingsAccount: undefined;
  SettingsVirelAdmin: undefined;
  ChatroomReply: { teamId: string; messageId: string };
  Popover: PopoverParams;
  ActionMenu: ActionMenuParams;
};

export type DialogName = 'Popover' | 'ActionMenu';

export type RouteName = keyof RootParams;
