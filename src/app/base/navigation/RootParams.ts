/*
 * Compile-time contract for navigation: calls such as `goTo` take their route names and parameters
 * from here, and of all this only `TAB_NAMES` exists at run time. Whether an entry admits
 * `undefined` matters beyond its own screen. `goTo` and `replaceWith` make their second argument
 * optional by it, and `canOpenByName` sorts route names by the same test.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';

/**
 * `routeOptions` hands these values unchanged to the native stack as its `animation` option, so
 * each must be a name that the stack knows.
 */
export type RouteAnimation = 'fade' | 'slide_from_bottom' | 'slide_from_right' | 'none' | 'default';

/** The bottom tabs, in their order. */
export const TAB_NAMES = ['Dashboard', 'Live', 'Activity', 'Explore'] as const;
/**
 * Derived from the array, so a tab added there extends this union and `TabParams` too.
 */
export type TabName = (typeof TAB_NAMES)[number];
export type TabParams = Record<TabName, undefined>;

/**
 * Nested targets are spelled from the outside in: `goToTab('Live')` sends { screen:
 * 'LoggedInTabs', params: { screen: 'Live' } } to `LoggedInDrawer`.
 */
export type DrawerParams = {
  LoggedInTabs: NavigatorScreenParams<TabParams> | undefined;
};

/** Parameters of a route whose screen is not built yet. */
type Open = Record<string, unknown> | undefined;

/** A dialog holds data only: its answer goes to the opener by the key. */
export type DialogParams = { dialogKey: string } & Record<string, unknown>;

/** The routes of the signed-in stack and what each screen reads. */
export type RootParams = {
  /**
   * Must admit `undefined`, as the launch state puts this route at the bottom without parameters.
   * `useAreTabsCovered` also finds the tabs by this name.
   */
  LoggedInDrawer: NavigatorScreenParams<DrawerParams> | undefined;
  Personalize: Open;
  PersonalizeAvatar: Open;
  PersonalizeRoom: Open;
  PersonalizeInstrument: Open;
  CreateStudio: { isPrivate?: boolean; isPerformance?: boolean } | undefined;
  /**
   * `studioId` is required, so `goTo` doesn't compile without it. `animation` is for the route's
   * options, which read it from the parameters.
   */
  StudioPerformance: { studioId: string; animation?: RouteAnimation };
  StudioSoloPage: Open;
  StudioDemo: Open;
  StudioPlaylist: Open;
  StudioAudience: Open;
  StudioRecord: Open;
  StudioGiftSheet: Open;
  StudioPlayerBreak: Open;
  StudioCompleteStats: Open;
  StudioCompleteBonus: Open;
  StudioCompleteStreak: Open;
  StudioCompleteBadge: Open;
  StudioCompleteToken: Open;
  StudioCompleteRecording: Open;
  StudioCompleteEarned: Open;
  StudioCompleteTeleport: Open;
  StudioCompleteReminder: Open;
  StudioCompleteListenerSummary: Open;
  StudioCompleteGoalReachedScreen: Open;
  StudioCompleteAudience: Open;
  StudioFeedback: Open;
  StudioDetail: Open;
  StudiosPlayedOnDay: Open;
  WeeklyPractice: Open;
  PracticeTime: Open;
  StudiosVisited: Open;
  WorksList: Open;
  League: Open;
  MyGroups: Open;
  YearSummaryScreen: Open;
  RecentStudios: Open;
  RecordingList: Open;
  RecordingListScreen: Open;
  RecordingPlayScreen: Open;
  GoalEditScreen: Open;
  ImageLightbox: { imageUri: string };
  Profile: { userId?: string; source?: string } | undefined;
  ProfileEdit: Open;
  ProfileSheet: Open;
  ProfileBadges: Open;
  ProfileUsername: Open;
  ProfileGroups: Open;
  ProfileFollowers: Open;
  CreateWork: Open;
  WorksRecent: Open;
  Work: { songId: string };
  WorkLeaders: Open;
  WorkPostCreate: Open;
  WorkQuestionCreate: Open;
  WorkPost: { songId: string; postId: string };
  WorkQuestion: { songId: string; postId: string };
  /**
   * The id can be absent in two ways, no parameters at all or an object without it, and a reader
   * has to handle both.
   */
  Challenge: { challengeId?: string } | undefined;
  ChallengeSendHighlight: { challengeId: string };
  Report: Open;
  Level: Open;
  ExploreWorks: Open;
  ExplorePeople: Open;
  GroupsPublic: { exploreType?: string } | undefined;
  GroupInvites: Open;
  GroupPreview: { groupId: string };
  GroupReply: Open;
  GroupDetail: Open;
  GroupMembers: Open;
  GroupMembersProfileSheet: Open;
  GroupHighlights: Open;
  GroupGuide: Open;
  GroupEdit: Open;
  FTEGroupsForYou: Open;
  FTEMakeFriends: Open;
  InviteFriendsScreen: Open;
  GroupCreate: Open;
  GroupInvite: Open;
  GroupChat: { groupId: string; animation?: RouteAnimation };
  AppInviteAccepted:
    | { inviteFromId?: string; inviteFromGroup?: string; inviteFromGroupFromUserId?: string }
    | undefined;
  AppStoreReviewPopover: Open;
  Inventory: Open;
  Shop: Open;
  ShopCategory: { category: string; animation?: RouteAnimation };
  ItemPurchased: Open;
  Quests: Open;
  AvailableQuestsInfo: Open;
  QuestPreview: Open;
  QuestDetails: { teamId?: string } | undefined;
  QuestTeam: Open;
  QuestInfo: Open;
  QuestChat: Open;
  FindQuestTeam: Open;
  CreateQuestTeam: Open;
  UserQuestHistory: { userId?: string } | undefined;
  QuestBadgeHome: Open;
  QuestBadgeDetail: { userId?: string; badge: { id: string } };
  Notifications: Open;
  SettingsPreferences: Open;
  SettingsStudioAlerts: Open;
  SettingsInvitations: Open;
  SettingsStreakRepair: Open;
  SettingsReminders: Open;
  SettingsAccount: Open;
  SettingsVirelAdmin: Open;
  ChatroomReply: Open;
  /**
   * `routeKeyOfDialog` finds an open dialog by comparing `dialogKey`, so two open dialogs need
   * different keys.
   */
  Popover: DialogParams;
  ActionMenu: DialogParams;
};

/**
 * Listed by hand: a new dialog needs its name here and an entry with `DialogParams` above.
 */
export type DialogName = 'Popover' | 'ActionMenu';

export type RouteName = keyof RootParams;
