/*
 * Pairs route names with the components that draw them and with the way they come on screen. Most
 * components go through load, so their modules are imported when React first renders them; the
 * five pages imported directly load together with this table. An entry without options takes what
 * its navigator sets for all screens. launchPage looks up a link's page by name in the same table,
 * so a route has to be listed here for its code to be found.
 */
import type { ComponentType } from 'react';
import type { RouteName } from '@/app/base/navigation/RootParams';
import { ChallengePage } from './ChallengePage';
import { GroupCreatePage } from './GroupCreatePage';
import { LeaguePage } from './LeaguePage';
import { LoggedInDrawer } from './LoggedInDrawer';
import { load } from './load';
import { ReportPage } from './ReportPage';
import {
  asOpened,
  asOpenedAndStaysAwake,
  asOpenedOrUp,
  containedModal,
  fadesAndStaysAwake,
  fadesUpAndStaysAwake,
  overlaySheet,
  type RouteOptions,
  slidesIn,
  slidesUp,
  staysAwake,
} from './routeOptions';

/**
 * The string names the export to pick from the imported module, and the types tie the two
 * together: a renamed export no longer compiles here. It is not the route name, which for this one
 * is AppInviteAccepted.
 */
const AppInviteAcceptedScreen = load(
  'AppInviteAcceptedScreen',
  () => import('@/onboarding/invite/AppInviteAcceptedScreen'),
);
/**
 * Its route is SettingsInvitations, although the module lies with the onboarding code.
 */
const InvitationsScreen = load('InvitationsScreen', () => import('@/onboarding/invite/InvitationsScreen'));
/**
 * The route name keeps the Screen suffix, so callers navigate to InviteFriendsScreen and not to
 * InviteFriends.
 */
const InviteFriendsScreen = load(
  'InviteFriendsScreen',
  () => import('@/onboarding/invite/InviteFriendsScreen'),
);
const FTEGroupsForYou = load('FTEGroupsForYou', () => import('@/onboarding/friends/FTEGroupsForYou'));
const FTEMakeFriends = load('FTEMakeFriends', () => import('@/onboarding/friends/FTEMakeFriends'));
/**
 * The route ImageLightbox requires parameters, so canOpenByName refuses it.
 */
const ImageLightboxScreen = load('ImageLightboxScreen', () => import('@/ui/pictures/ImageLightboxScreen'));
/**
 * Shown through overlaySheet, which gives a transparent route without a transition. The component
 * has to paint its own background and do any movement itself.
 */
const PopoverScreen = load('PopoverScreen', () => import('@/ui/sheets/PopoverScreen'));
/**
 * The completion pages are separate routes, each with its own entry. This one requires parameters,
 * while the bonus and streak pages below can be opened without.
 */
const StudioCompleteStatsScreen = load(
  'StudioCompleteStatsScreen',
  () => import('@/studio/complete/StudioCompleteStatsScreen'),
);
const StudioCompleteBonusScreen = load(
  'StudioCompleteBonusScreen',
  () => import('@/studio/complete/StudioCompleteBonusScreen'),
);
const StudioCompleteStreakScreen = load(
  'StudioCompleteStreakScreen',
  () => import('@/studio/complete/StudioCompleteStreakScreen'),
);
/**
 * The one completion route that keeps the Screen suffix in its name; its neighbours are plain
 * StudioCompleteBadge, StudioCompleteEarned and so on.
 */
const StudioCompleteGoalReachedScreen = load(
  'StudioCompleteGoalReachedScreen',
  () => import('@/studio/complete/StudioCompleteGoalReachedScreen'),
);
const StudioCompleteBadgeScreen = load(
  'StudioCompleteBadgeScreen',
  () => import('@/studio/complete/StudioCompleteBadgeScreen'),
);
const StudioCompleteEarnedScreen = load(
  'StudioCompleteEarnedScreen',
  () => import('@/studio/complete/StudioCompleteEarnedScreen'),
);
const StudioCompleteTokenScreen = load(
  'StudioCompleteTokenScreen',
  () => import('@/studio/complete/StudioCompleteTokenScreen'),
);
const StudioCompleteRecordingScreen = load(
  'StudioCompleteRecordingScreen',
  () => import('@/studio/complete/StudioCompleteRecordingScreen'),
);
const StudioCompleteTeleportScreen = load(
  'StudioCompleteTeleportScreen',
  () => import('@/studio/complete/StudioCompleteTeleportScreen'),
);
const StudioCompleteReminderScreen = load(
  'StudioCompleteReminderScreen',
  () => import('@/studio/complete/StudioCompleteReminderScreen'),
);
/**
 * The only completion page without options in the table. The others slide in from the right, and
 * this one uses the navigator's own transition.
 */
const StudioCompleteAudienceScreen = load(
  'StudioCompleteAudienceScreen',
  () => import('@/studio/complete/StudioCompleteAudienceScreen'),
);
/**
 * A route of its own rather than a part of the completion pages, laid transparently over whatever
 * screen is open.
 */
const AppStoreReviewPopover = load(
  'AppStoreReviewPopover',
  () => import('@/studio/complete/AppStoreReviewPopover'),
);
/**
 * Together with StudioCompleteStats, one of the two completion pages that canOpenByName turns away
 * for want of parameters.
 */
const StudioCompleteListenerSummaryScreen = load(
  'StudioCompleteListenerSummaryScreen',
  () => import('@/studio/complete/StudioCompleteListenerSummaryScreen'),
);
/**
 * Requires parameters just as Popover does, and likewise draws its own sheet over the screen
 * beneath.
 */
const ActionMenuScreen = load('ActionMenuScreen', () => import('@/ui/sheets/ActionMenuScreen'));
const CreateStudioScreen = load(
  'CreateStudioScreen',
  () => import('@/studio/lobby/create/CreateStudioScreen'),
);
const RecentStudiosScreen = load('RecentStudiosScreen', () => import('@/studio/lobby/RecentStudiosScreen'));
/**
 * Fades in, and goes on rendering when another route covers it, because freezeOnBlur is off for
 * it.
 */
const StudioDemoScreen = load('StudioDemoScreen', () => import('@/studio/player/StudioDemoScreen'));
/**
 * The opener picks the transition through the animation parameter. Freezing is off, so the
 * performance goes on updating under a route that covers it.
 */
const StudioPerformanceScreen = load(
  'StudioPerformanceScreen',
  () => import('@/studio/player/StudioPerformanceScreen'),
);
const StudioGiftSheet = load('StudioGiftSheet', () => import('@/studio/player/gifts/StudioGiftSheet'));
/**
 * Despite the word Tab in its name, this is a stack route, StudioAudience. It lies over the screen
 * beneath and needs parameters; the playlist and record components below follow the same pattern.
 */
const StudioAudienceTab = load(
  'StudioAudienceTab',
  () => import('@/studio/player/sheets/audience/StudioAudienceTab'),
);
const StudioPlaylistTab = load(
  'StudioPlaylistTab',
  () => import('@/studio/player/sheets/playlist/StudioPlaylistTab'),
);
const StudioRecordTab = load('StudioRecordTab', () => import('@/studio/player/record/StudioRecordTab'));
/**
 * Takes the navigator's transition but is kept from freezing. Its opener has to pass parameters.
 */
const StudioPlayerBreakScreen = load(
  'StudioPlayerBreakScreen',
  () => import('@/studio/player/StudioPlayerBreakScreen'),
);
const LevelPage = load('LevelPage', () => import('@/progress/ranks/LevelPage'));
const StudioDetailScreen = load('StudioDetailScreen', () => import('@/progress/detail/StudioDetailScreen'));
const StudioFeedbackScreen = load(
  'StudioFeedbackScreen',
  () => import('@/progress/detail/StudioFeedbackScreen'),
);
const PracticeTimeScreen = load('PracticeTimeScreen', () => import('@/progress/log/PracticeTimeScreen'));
const StudiosVisitedScreen = load(
  'StudiosVisitedScreen',
  () => import('@/progress/log/StudiosVisitedScreen'),
);
const YearSummaryScreen = load('YearSummaryScreen', () => import('@/progress/year/YearSummaryScreen'));
const WeeklyPracticeScreen = load(
  'WeeklyPracticeScreen',
  () => import('@/progress/log/WeeklyPracticeScreen'),
);
const StudioSoloPage = load('StudioSoloPage', () => import('@/studio/player/listener/StudioSoloPage'));

const InventoryScreen = load('InventoryScreen', () => import('@/personalize/shop/InventoryScreen'));
const PersonalizeAvatar = load('PersonalizeAvatar', () => import('@/personalize/avatar/PersonalizeAvatar'));
const PersonalizeInstrument = load(
  'PersonalizeInstrument',
  () => import('@/personalize/instrument/PersonalizeInstrument'),
);
/**
 * The route Personalize uses the navigator's own transition, while the avatar, room and instrument
 * pages slide up from the bottom.
 */
const PersonalizePage = load('PersonalizePage', () => import('@/personalize/lobby/PersonalizePage'));
const PersonalizeRoom = load('PersonalizeRoom', () => import('@/personalize/room/PersonalizeRoom'));
/**
 * The opener may name an animation in the parameters; without one, asOpenedOrUp makes the page
 * slide up.
 */
const ShopCategoryScreen = load('ShopCategoryScreen', () => import('@/personalize/shop/ShopCategoryScreen'));
/**
 * Its route is ItemPurchased, the only one presented as a contained modal. It cannot be opened by
 * name alone.
 */
const ShopPurchaseCompleteScreen = load(
  'ShopPurchaseCompleteScreen',
  () => import('@/personalize/shop/ShopPurchaseCompleteScreen'),
);
/**
 * Its route is simply Shop, and unlike ShopCategory it slides up whatever the opener passes.
 */
const ShopStorefrontScreen = load(
  'ShopStorefrontScreen',
  () => import('@/personalize/shop/ShopStorefrontScreen'),
);

const CreateWorkScreen = load('CreateWorkScreen', () => import('@/works/create/CreateWorkScreen'));
const ExploreWorksScreen = load('ExploreWorksScreen', () => import('@/works/explore/ExploreWorksScreen'));
/**
 * Export, constant and route all share this name, yet they are separate: renaming the route does
 * not require renaming the export.
 */
const WorkLeaders = load('WorkLeaders', () => import('@/works/page/WorkLeaders'));
/**
 * Posts and questions require parameters both on the pages that show them and on those that create
 * them, so all four are closed to opening by name.
 */
const WorkPostCreateScreen = load(
  'WorkPostCreateScreen',
  () => import('@/works/create/WorkPostCreateScreen'),
);
const WorkPostScreen = load('WorkPostScreen', () => import('@/works/community/WorkPostScreen'));
const WorkQuestionCreateScreen = load(
  'WorkQuestionCreateScreen',
  () => import('@/works/create/WorkQuestionCreateScreen'),
);
const WorkQuestionScreen = load('WorkQuestionScreen', () => import('@/works/community/WorkQuestionScreen'));
const WorkScreen = load('WorkScreen', () => import('@/works/page/WorkScreen'));
const WorksRecentScreen = load('WorksRecentScreen', () => import('@/works/explore/WorksRecentScreen'));
/**
 * Its route is RecordingList, which can be opened without parameters. It is easily confused with
 * RecordingsListScreen below.
 */
const ProfileRecordingsScreen = load(
  'ProfileRecordingsScreen',
  () => import('@/works/clips/ProfileRecordingsScreen'),
);
const RecordingPlayScreen = load('RecordingPlayScreen', () => import('@/works/clips/RecordingPlayScreen'));
/**
 * Its route is RecordingListScreen, without the s, and it requires parameters. Swapping it with
 * the component of RecordingList would still compile, since both names and both components fit the
 * types.
 */
const RecordingsListScreen = load('RecordingsListScreen', () => import('@/works/clips/RecordingsListScreen'));

/**
 * AvailableQuestsInfo opens without parameters; the similarly named QuestInfo does not.
 */
const AvailableQuestsInfoScreen = load(
  'AvailableQuestsInfoScreen',
  () => import('@/quests/explore/AvailableQuestsInfoScreen'),
);
const ExplorePeopleScreen = load(
  'ExplorePeopleScreen',
  () => import('@/profiles/explore/ExplorePeopleScreen'),
);
const ProfileScreen = load('ProfileScreen', () => import('@/profiles/profile/ProfileScreen'));
const ProfileEditScreen = load('ProfileEditScreen', () => import('@/profiles/edit/ProfileEditScreen'));
const ProfileUsernameScreen = load(
  'ProfileUsernameScreen',
  () => import('@/profiles/edit/ProfileUsernameScreen'),
);
/**
 * The route is called GoalEditScreen in full, and the page slides up where ProfileEdit uses the
 * navigator's transition.
 */
const GoalEditScreen = load('GoalEditScreen', () => import('@/profiles/edit/GoalEditScreen'));
/**
 * Its route is ProfileFollowers, and it requires parameters, unlike ProfileGroups and
 * ProfileBadges.
 */
const FollowersScreen = load('FollowersScreen', () => import('@/profiles/lists/FollowersScreen'));
const ProfileGroupsScreen = load('ProfileGroupsScreen', () => import('@/profiles/lists/ProfileGroupsScreen'));
const StudiosPlayedOnDayScreen = load(
  'StudiosPlayedOnDayScreen',
  () => import('@/profiles/lists/StudiosPlayedOnDayScreen'),
);
const ProfileBadgesScreen = load(
  'ProfileBadgesScreen',
  () => import('@/profiles/badges/ProfileBadgesScreen'),
);
/**
 * Its route is WorksList, a name that shares no prefix with the other profile pages.
 */
const ProfileWorksScreen = load('ProfileWorksScreen', () => import('@/profiles/library/ProfileWorksScreen'));
/**
 * The overlay counterpart of the full page Profile. Only the sheet requires parameters; Profile
 * can be opened by name.
 */
const ProfileSheetScreen = load('ProfileSheetScreen', () => import('@/profiles/profile/ProfileSheetScreen'));

/**
 * Loaded on demand and opened with parameters, whereas the Challenge route itself uses a page
 * imported directly.
 */
const ChallengeSendHighlightScreen = load(
  'ChallengeSendHighlightScreen',
  () => import('@/challenges/highlights/ChallengeSendHighlightScreen'),
);

/**
 * ChatroomReply is absent from the list of routes that require parameters, while GroupReply is on
 * it.
 */
const ChatroomReplyScreen = load('ChatroomReplyScreen', () => import('@/quests/chat/ChatroomReplyScreen'));
const CreateQuestTeamScreen = load(
  'CreateQuestTeamScreen',
  () => import('@/quests/explore/CreateQuestTeamScreen'),
);
/**
 * Its route is Quests, which slides up; the other quest pages use the navigator's transition.
 */
const ExploreQuestsScreen = load('ExploreQuestsScreen', () => import('@/quests/explore/ExploreQuestsScreen'));
const FindQuestTeamScreen = load('FindQuestTeamScreen', () => import('@/quests/explore/FindQuestTeamScreen'));
/**
 * Requires parameters, while QuestBadgeHome, the next one, opens without them.
 */
const QuestBadgeDetailScreen = load(
  'QuestBadgeDetailScreen',
  () => import('@/quests/log/QuestBadgeDetailScreen'),
);
const QuestBadgeHomeScreen = load('QuestBadgeHomeScreen', () => import('@/quests/log/QuestBadgeHomeScreen'));
const QuestChatScreen = load('QuestChatScreen', () => import('@/quests/chat/QuestChatScreen'));
const QuestDetailsScreen = load('QuestDetailsScreen', () => import('@/quests/team/QuestDetailsScreen'));
const QuestInfoScreen = load('QuestInfoScreen', () => import('@/quests/team/QuestInfoScreen'));
const QuestPreviewScreen = load('QuestPreviewScreen', () => import('@/quests/explore/QuestPreviewScreen'));
const QuestTeamScreen = load('QuestTeamScreen', () => import('@/quests/team/QuestTeamScreen'));
const UserQuestHistoryScreen = load(
  'UserQuestHistoryScreen',
  () => import('@/quests/log/UserQuestHistoryScreen'),
);

/**
 * The settings routes carry a prefix that their exports lack: AccountScreen is SettingsAccount and
 * RemindersScreen is SettingsReminders. A search for the route name therefore leads to the table,
 * not to the module.
 */
const AccountScreen = load('AccountScreen', () => import('@/settings/account/AccountScreen'));
const VirelAdminScreen = load('VirelAdminScreen', () => import('@/settings/account/VirelAdminScreen'));
const StreakRepairScreen = load(
  'StreakRepairScreen',
  () => import('@/settings/streakRepair/StreakRepairScreen'),
);
const PreferencesScreen = load('PreferencesScreen', () => import('@/settings/preferences/PreferencesScreen'));
const StudioAlertsScreen = load(
  'StudioAlertsScreen',
  () => import('@/settings/preferences/StudioAlertsScreen'),
);
const RemindersScreen = load('RemindersScreen', () => import('@/settings/preferences/RemindersScreen'));

/**
 * Wrapped in a function, so that the import runs when it is called and not when this table loads.
 * Later calls get the same module again, since a module is evaluated once.
 */
const importGroupPreview = () => import('@/groups/preview/GroupPreviewScreen');
const importGroupChat = () => import('@/groups/chat/GroupChatScreen');
const GroupPreviewScreen = load('GroupPreviewScreen', importGroupPreview);
/**
 * Its route is GroupChat. The transition comes from the animation parameter, and with none given
 * no animation is named at all.
 */
const GroupChatScreen = load('GroupChatScreen', importGroupChat);
const GroupsScreen = load('GroupsScreen', () => import('@/groups/lists/GroupsScreen'), importGroupChat);
/**
 * The only entry with initial parameters. exploreType is 'featured' unless the opener passes its
 * own value, which then wins.
 */
const GroupsPublicScreen = load('GroupsPublicScreen', () => import('@/groups/lists/GroupsPublicScreen'));
const GroupInvitesScreen = load('GroupInvitesScreen', () => import('@/groups/lists/GroupInvitesScreen'));
const GroupDetailScreen = load('GroupDetailScreen', () => import('@/groups/details/GroupDetailScreen'));
const GroupMembersScreen = load('GroupMembersScreen', () => import('@/groups/members/GroupMembersScreen'));
/**
 * Laid over the member list or any other screen beneath, which stays visible because the route's
 * background is transparent.
 */
const GroupMembersProfileSheet = load(
  'GroupMembersProfileSheet',
  () => import('@/groups/members/GroupMembersProfileSheet'),
);
const GroupGuideScreen = load('GroupGuideScreen', () => import('@/groups/activity/GroupGuideScreen'));
const GroupReplyScreen = load('GroupReplyScreen', () => import('@/groups/chat/GroupReplyScreen'));
/**
 * GroupEdit slides up and is loaded on demand; GroupCreate is a separate page, imported directly
 * and shown with the navigator's transition.
 */
const GroupEditScreen = load('GroupEditScreen', () => import('@/groups/create/GroupEditScreen'));
const GroupInviteScreen = load('GroupInviteScreen', () => import('@/groups/invite/GroupInviteScreen'));
const GroupHighlightsScreen = load(
  'GroupHighlightsScreen',
  () => import('@/groups/chat/GroupHighlightsScreen'),
);

/**
 * Its route is Notifications, the one that the bell in NotBuiltTab opens.
 */
const NotificationsScreen = load(
  'NotificationsScreen',
  () => import('@/settings/notifications/NotificationsScreen'),
);

/**
 * The shape of one entry. It admits known route names only, but it does not ask for every name,
 * nor does it refuse two entries with the same one; a lookup with find takes the first.
 */
interface RouteDefinition {
  name: RouteName;
  /**
   * Optional because a component imported directly has no code left to fetch. launchPage calls
   * preload where there is one, waits for it, and swallows a failed load.
   */
  component: ComponentType & { preload?(): Promise<void> };
  /**
   * Either a fixed object or a function of the route, for transitions that depend on the
   * parameters.
   */
  options?: RouteOptions;
  /**
   * Typed as a plain object, so the compiler does not check these values against the parameters of
   * the named route.
   */
  initialParams?: object;
}

/** Every screen of the signed-in app. */
export const ROUTES: readonly RouteDefinition[] = [
  { name: 'LoggedInDrawer', component: LoggedInDrawer, options: staysAwake },
  { name: 'Personalize', component: PersonalizePage },
  { name: 'PersonalizeAvatar', component: PersonalizeAvatar, options: slidesUp },
  { name: 'PersonalizeRoom', component: PersonalizeRoom, options: slidesUp },
  { name: 'PersonalizeInstrument', component: PersonalizeInstrument, options: slidesUp },
  { name: 'CreateStudio', component: CreateStudioScreen },
  { name: 'StudioPerformance', component: StudioPerformanceScreen, options: asOpenedAndStaysAwake },
  { name: 'StudioSoloPage', component: StudioSoloPage, options: fadesUpAndStaysAwake },
  { name: 'StudioDemo', component: StudioDemoScreen, options: fadesAndStaysAwake },
  { name: 'StudioPlaylist', component: StudioPlaylistTab, options: overlaySheet },
  { name: 'StudioAudience', component: StudioAudienceTab, options: overlaySheet },
  { name: 'StudioRecord', component: StudioRecordTab, options: overlaySheet },
  { name: 'StudioGiftSheet', component: StudioGiftSheet, options: overlaySheet },
  { name: 'StudioPlayerBreak', component: StudioPlayerBreakScreen, options: staysAwake },
  { name: 'StudioCompleteStats', component: StudioCompleteStatsScreen, options: slidesIn },
  { name: 'StudioCompleteBonus', component: StudioCompleteBonusScreen, options: slidesIn },
  { name: 'StudioCompleteStreak', component: StudioCompleteStreakScreen, options: slidesIn },
  { name: 'StudioCompleteBadge', component: StudioCompleteBadgeScreen, options: slidesIn },
  { name: 'StudioCompleteToken', component: StudioCompleteTokenScreen, options: slidesIn },
  { name: 'StudioCompleteRecording', component: StudioCompleteRecordingScreen, options: slidesIn },
  { name: 'StudioCompleteEarned', component: StudioCompleteEarnedScreen, options: slidesIn },
  { name: 'StudioCompleteTeleport', component: StudioCompleteTeleportScreen, options: slidesIn },
  { name: 'StudioCompleteReminder', component: StudioCompleteReminderScreen, options: slidesIn },
  {
    name: 'StudioCompleteListenerSummary',
    component: StudioCompleteListenerSummaryScreen,
    options: slidesIn,
  },
  { name: 'StudioCompleteGoalReachedScreen', component: StudioCompleteGoalReachedScreen, options: slidesIn },
  { name: 'StudioCompleteAudience', component: StudioCompleteAudienceScreen },
  { name: 'StudioFeedback', component: StudioFeedbackScreen },
  { name: 'StudioDetail', component: StudioDetailScreen },
  { name: 'StudiosPlayedOnDay', component: StudiosPlayedOnDayScreen },
  { name: 'WeeklyPractice', component: WeeklyPracticeScreen },
  { name: 'PracticeTime', component: PracticeTimeScreen },
  { name: 'StudiosVisited', component: StudiosVisitedScreen },
  { name: 'WorksList', component: ProfileWorksScreen },
  { name: 'League', component: LeaguePage },
  { name: 'MyGroups', component: GroupsScreen },
  { name: 'YearSummaryScreen', component: YearSummaryScreen },
  { name: 'RecentStudios', component: RecentStudiosScreen },
  { name: 'RecordingList', component: ProfileRecordingsScreen },
  { name: 'RecordingListScreen', component: RecordingsListScreen },
  { name: 'RecordingPlayScreen', component: RecordingPlayScreen },
  { name: 'GoalEditScreen', component: GoalEditScreen, options: slidesUp },
  { name: 'ImageLightbox', component: ImageLightboxScreen, options: slidesUp },
  { name: 'Profile', component: ProfileScreen },
  { name: 'ProfileEdit', component: ProfileEditScreen },
  { name: 'ProfileSheet', component: ProfileSheetScreen, options: overlaySheet },
  { name: 'ProfileBadges', component: ProfileBadgesScreen },
  { name: 'ProfileUsername', component: ProfileUsernameScreen },
  { name: 'ProfileGroups', component: ProfileGroupsScreen },
  { name: 'ProfileFollowers', component: FollowersScreen },
  { name: 'CreateWork', component: CreateWorkScreen },
  { name: 'WorksRecent', component: WorksRecentScreen },
  { name: 'Work', component: WorkScreen },
  { name: 'WorkLeaders', component: WorkLeaders },
  { name: 'WorkPostCreate', component: WorkPostCreateScreen },
  { name: 'WorkQuestionCreate', component: WorkQuestionCreateScreen },
  { name: 'WorkPost', component: WorkPostScreen },
  { name: 'WorkQuestion', component: WorkQuestionScreen },
  { name: 'Challenge', component: ChallengePage },
  { name: 'ChallengeSendHighlight', component: ChallengeSendHighlightScreen, options: slidesUp },
  { name: 'Report', component: ReportPage },
  { name: 'Level', component: LevelPage },
  { name: 'ExploreWorks', component: ExploreWorksScreen },
  { name: 'ExplorePeople', component: ExplorePeopleScreen },
  { name: 'GroupsPublic', component: GroupsPublicScreen, initialParams: { exploreType: 'featured' } },
  { name: 'GroupInvites', component: GroupInvitesScreen },
  { name: 'GroupPreview', component: GroupPreviewScreen },
  { name: 'GroupReply', component: GroupReplyScreen },
  { name: 'GroupDetail', component: GroupDetailScreen },
  { name: 'GroupMembers', component: GroupMembersScreen },
  { name: 'GroupMembersProfileSheet', component: GroupMembersProfileSheet, options: overlaySheet },
  { name: 'GroupHighlights', component: GroupHighlightsScreen },
  { name: 'GroupGuide', component: GroupGuideScreen },
  { name: 'GroupEdit', component: GroupEditScreen, options: slidesUp },
  { name: 'FTEGroupsForYou', component: FTEGroupsForYou },
  { name: 'FTEMakeFriends', component: FTEMakeFriends },
  { name: 'InviteFriendsScreen', component: InviteFriendsScreen },
  { name: 'GroupCreate', component: GroupCreatePage },
  { name: 'GroupInvite', component: GroupInviteScreen },
  { name: 'GroupChat', component: GroupChatScreen, options: asOpened },
  { name: 'AppInviteAccepted', component: AppInviteAcceptedScreen, options: overlaySheet },
  { name: 'AppStoreReviewPopover', component: AppStoreReviewPopover, options: overlaySheet },
  { name: 'Inventory', component: InventoryScreen },
  { name: 'Shop', component: ShopStorefrontScreen, options: slidesUp },
  { name: 'ShopCategory', component: ShopCategoryScreen, options: asOpenedOrUp },
  { name: 'ItemPurchased', component: ShopPurchaseCompleteScreen, options: containedModal },
  { name: 'Quests', component: ExploreQuestsScreen, options: slidesUp },
  { name: 'AvailableQuestsInfo', component: AvailableQuestsInfoScreen },
  { name: 'QuestPreview', component: QuestPreviewScreen },
  { name: 'QuestDetails', component: QuestDetailsScreen },
  { name: 'QuestTeam', component: QuestTeamScreen },
  { name: 'QuestInfo', component: QuestInfoScreen },
  { name: 'QuestChat', component: QuestChatScreen },
  { name: 'FindQuestTeam', component: FindQuestTeamScreen },
  { name: 'CreateQuestTeam', component: CreateQuestTeamScreen },
  { name: 'UserQuestHistory', component: UserQuestHistoryScreen },
  { name: 'QuestBadgeHome', component: QuestBadgeHomeScreen },
  { name: 'QuestBadgeDetail', component: QuestBadgeDetailScreen },
  { name: 'Notifications', component: NotificationsScreen },
  { name: 'SettingsPreferences', component: PreferencesScreen },
  { name: 'SettingsStudioAlerts', component: StudioAlertsScreen },
  { name: 'SettingsInvitations', component: InvitationsScreen },
  { name: 'SettingsStreakRepair', component: StreakRepairScreen },
  { name: 'SettingsReminders', component: RemindersScreen },
  { name: 'SettingsAccount', component: AccountScreen },
  { name: 'SettingsVirelAdmin', component: VirelAdminScreen },
  { name: 'ChatroomReply', component: ChatroomReplyScreen },
  { name: 'Popover', component: PopoverScreen, options: overlaySheet },
  { name: 'ActionMenu', component: ActionMenuScreen, options: overlaySheet },
];
