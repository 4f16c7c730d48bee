import type { ComponentType } from 'react';
import type { RouteName } from '@/base/navigation/RootParams';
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

const importChats = () => import('./chatScreens');
const importStudio = () => import('./studioScreens');
const importShop = () => import('@/features/personalize/shop/ShopStorefrontScreen');

const AppInviteAcceptedScreen = load(
  'AppInviteAcceptedScreen',
  () => import('@/features/onboarding/invite/AppInviteAcceptedScreen'),
);
const InvitationsScreen = load(
  'InvitationsScreen',
  () => import('@/features/onboarding/invite/InvitationsScreen'),
);
const InviteFriendsScreen = load(
  'InviteFriendsScreen',
  () => import('@/features/onboarding/invite/InviteFriendsScreen'),
);
const FTEGroupsForYou = load(
  'FTEGroupsForYou',
  () => import('@/features/onboarding/friends/FTEGroupsForYou'),
);
const FTEMakeFriends = load('FTEMakeFriends', () => import('@/features/onboarding/friends/FTEMakeFriends'));
const ImageLightboxScreen = load('ImageLightboxScreen', () => import('@/ui/pictures/ImageLightboxScreen'));
const PopoverScreen = load('PopoverScreen', () => import('@/ui/sheets/PopoverScreen'));
const StudioCompleteStatsScreen = load('StudioCompleteStatsScreen', importStudio);
const StudioCompleteBonusScreen = load('StudioCompleteBonusScreen', importStudio);
const StudioCompleteStreakScreen = load('StudioCompleteStreakScreen', importStudio);
const StudioCompleteGoalReachedScreen = load('StudioCompleteGoalReachedScreen', importStudio);
const StudioCompleteBadgeScreen = load('StudioCompleteBadgeScreen', importStudio);
const StudioCompleteEarnedScreen = load('StudioCompleteEarnedScreen', importStudio);
const StudioCompleteTokenScreen = load('StudioCompleteTokenScreen', importStudio);
const StudioCompleteRecordingScreen = load('StudioCompleteRecordingScreen', importStudio);
const StudioCompleteTeleportScreen = load('StudioCompleteTeleportScreen', importStudio);
const StudioCompleteReminderScreen = load('StudioCompleteReminderScreen', importStudio);
const StudioCompleteAudienceScreen = load('StudioCompleteAudienceScreen', importStudio);
const AppStoreReviewPopover = load(
  'AppStoreReviewPopover',
  () => import('@/features/studio/complete/AppStoreReviewPopover'),
);
const StudioCompleteListenerSummaryScreen = load('StudioCompleteListenerSummaryScreen', importStudio);
const ActionMenuScreen = load('ActionMenuScreen', () => import('@/ui/sheets/ActionMenuScreen'));
const CreateStudioScreen = load(
  'CreateStudioScreen',
  () => import('@/features/studio/lobby/create/CreateStudioScreen'),
  importStudio,
);
const RecentStudiosScreen = load(
  'RecentStudiosScreen',
  () => import('@/features/studio/lobby/RecentStudiosScreen'),
);
const StudioDemoScreen = load('StudioDemoScreen', importStudio, importShop); // its results lead to the shop
const StudioPerformanceScreen = load('StudioPerformanceScreen', importStudio);
const StudioGiftSheet = load('StudioGiftSheet', importStudio);
const StudioAudienceTab = load('StudioAudienceTab', importStudio);
const StudioPlaylistTab = load('StudioPlaylistTab', importStudio);
const StudioRecordTab = load('StudioRecordTab', importStudio);
const StudioPlayerBreakScreen = load('StudioPlayerBreakScreen', importStudio);
const LevelPage = load('LevelPage', () => import('@/features/progress/ranks/LevelPage'));
const StudioDetailScreen = load(
  'StudioDetailScreen',
  () => import('@/features/studio/past/StudioDetailScreen'),
);
const StudioFeedbackScreen = load(
  'StudioFeedbackScreen',
  () => import('@/features/studio/past/StudioFeedbackScreen'),
);
const PracticeTimeScreen = load(
  'PracticeTimeScreen',
  () => import('@/features/progress/log/PracticeTimeScreen'),
);
const StudiosVisitedScreen = load(
  'StudiosVisitedScreen',
  () => import('@/features/progress/log/StudiosVisitedScreen'),
);
const YearSummaryScreen = load(
  'YearSummaryScreen',
  () => import('@/features/progress/year/YearSummaryScreen'),
);
const WeeklyPracticeScreen = load(
  'WeeklyPracticeScreen',
  () => import('@/features/progress/log/WeeklyPracticeScreen'),
);
const StudioSoloPage = load('StudioSoloPage', importStudio);

const InventoryScreen = load('InventoryScreen', () => import('@/features/personalize/shop/InventoryScreen'));
const PersonalizeAvatar = load(
  'PersonalizeAvatar',
  () => import('@/features/personalize/avatar/PersonalizeAvatar'),
);
const PersonalizeInstrument = load(
  'PersonalizeInstrument',
  () => import('@/features/personalize/instrument/PersonalizeInstrument'),
);
const PersonalizePage = load('PersonalizePage', () => import('@/features/personalize/lobby/PersonalizePage'));
const PersonalizeRoom = load('PersonalizeRoom', () => import('@/features/personalize/room/PersonalizeRoom'));
const ShopCategoryScreen = load(
  'ShopCategoryScreen',
  () => import('@/features/personalize/shop/ShopCategoryScreen'),
);
const ShopPurchaseCompleteScreen = load(
  'ShopPurchaseCompleteScreen',
  () => import('@/features/personalize/shop/ShopPurchaseCompleteScreen'),
);
const ShopStorefrontScreen = load('ShopStorefrontScreen', importShop);

const CreateWorkScreen = load('CreateWorkScreen', () => import('@/features/works/create/CreateWorkScreen'));
const ExploreWorksScreen = load(
  'ExploreWorksScreen',
  () => import('@/features/works/explore/ExploreWorksScreen'),
);
const WorkLeaders = load('WorkLeaders', () => import('@/features/works/page/WorkLeaders'));
const WorkPostCreateScreen = load(
  'WorkPostCreateScreen',
  () => import('@/features/works/create/WorkPostCreateScreen'),
);
const WorkPostScreen = load('WorkPostScreen', () => import('@/features/works/community/WorkPostScreen'));
const WorkQuestionCreateScreen = load(
  'WorkQuestionCreateScreen',
  () => import('@/features/works/create/WorkQuestionCreateScreen'),
);
const WorkQuestionScreen = load(
  'WorkQuestionScreen',
  () => import('@/features/works/community/WorkQuestionScreen'),
);
const WorkScreen = load('WorkScreen', () => import('@/features/works/page/WorkScreen'));
const WorksRecentScreen = load(
  'WorksRecentScreen',
  () => import('@/features/works/explore/WorksRecentScreen'),
);
const ProfileRecordingsScreen = load(
  'ProfileRecordingsScreen',
  () => import('@/features/works/clips/ProfileRecordingsScreen'),
);
const RecordingPlayScreen = load('RecordingPlayScreen', importStudio);
const RecordingsListScreen = load(
  'RecordingsListScreen',
  () => import('@/features/works/clips/RecordingsListScreen'),
);

const AvailableQuestsInfoScreen = load(
  'AvailableQuestsInfoScreen',
  () => import('@/features/quests/explore/AvailableQuestsInfoScreen'),
);
const ExplorePeopleScreen = load(
  'ExplorePeopleScreen',
  () => import('@/features/community/discover/ExplorePeopleScreen'),
);
const ProfileScreen = load('ProfileScreen', () => import('@/features/profiles/profile/ProfileScreen'));
const ProfileEditScreen = load(
  'ProfileEditScreen',
  () => import('@/features/profiles/edit/ProfileEditScreen'),
);
const ProfileUsernameScreen = load(
  'ProfileUsernameScreen',
  () => import('@/features/profiles/edit/ProfileUsernameScreen'),
);
const GoalEditScreen = load('GoalEditScreen', () => import('@/features/profiles/edit/GoalEditScreen'));
const FollowersScreen = load('FollowersScreen', () => import('@/features/profiles/lists/FollowersScreen'));
const ProfileGroupsScreen = load(
  'ProfileGroupsScreen',
  () => import('@/features/profiles/lists/ProfileGroupsScreen'),
);
const StudiosPlayedOnDayScreen = load(
  'StudiosPlayedOnDayScreen',
  () => import('@/features/profiles/lists/StudiosPlayedOnDayScreen'),
);
const ProfileBadgesScreen = load(
  'ProfileBadgesScreen',
  () => import('@/features/progress/badges/ProfileBadgesScreen'),
);
const ProfileWorksScreen = load(
  'ProfileWorksScreen',
  () => import('@/features/profiles/library/ProfileWorksScreen'),
);
const ProfileSheetScreen = load(
  'ProfileSheetScreen',
  () => import('@/features/profiles/profile/ProfileSheetScreen'),
);

const ChallengeSendHighlightScreen = load(
  'ChallengeSendHighlightScreen',
  () => import('@/features/challenges/highlights/ChallengeSendHighlightScreen'),
);

const ChatroomReplyScreen = load('ChatroomReplyScreen', importChats);
const CreateQuestTeamScreen = load(
  'CreateQuestTeamScreen',
  () => import('@/features/quests/explore/CreateQuestTeamScreen'),
);
const ExploreQuestsScreen = load(
  'ExploreQuestsScreen',
  () => import('@/features/quests/explore/ExploreQuestsScreen'),
);
const FindQuestTeamScreen = load(
  'FindQuestTeamScreen',
  () => import('@/features/quests/explore/FindQuestTeamScreen'),
);
const QuestBadgeDetailScreen = load(
  'QuestBadgeDetailScreen',
  () => import('@/features/quests/log/QuestBadgeDetailScreen'),
);
const QuestBadgeHomeScreen = load(
  'QuestBadgeHomeScreen',
  () => import('@/features/quests/log/QuestBadgeHomeScreen'),
);
const QuestChatScreen = load('QuestChatScreen', importChats);
const QuestDetailsScreen = load(
  'QuestDetailsScreen',
  () => import('@/features/quests/team/QuestDetailsScreen'),
  importChats,
);
const QuestInfoScreen = load('QuestInfoScreen', () => import('@/features/quests/team/QuestInfoScreen'));
const QuestPreviewScreen = load(
  'QuestPreviewScreen',
  () => import('@/features/quests/explore/QuestPreviewScreen'),
);
const QuestTeamScreen = load('QuestTeamScreen', () => import('@/features/quests/team/QuestTeamScreen'));
const UserQuestHistoryScreen = load(
  'UserQuestHistoryScreen',
  () => import('@/features/quests/log/UserQuestHistoryScreen'),
);

const AccountScreen = load('AccountScreen', () => import('@/features/settings/account/AccountScreen'));
const VirelAdminScreen = load(
  'VirelAdminScreen',
  () => import('@/features/settings/account/VirelAdminScreen'),
);
const StreakRepairScreen = load(
  'StreakRepairScreen',
  () => import('@/features/settings/streakRepair/StreakRepairScreen'),
);
const PreferencesScreen = load(
  'PreferencesScreen',
  () => import('@/features/settings/preferences/PreferencesScreen'),
);
const StudioAlertsScreen = load(
  'StudioAlertsScreen',
  () => import('@/features/settings/preferences/StudioAlertsScreen'),
);
const RemindersScreen = load(
  'RemindersScreen',
  () => import('@/features/settings/preferences/RemindersScreen'),
);

const GroupPreviewScreen = load(
  'GroupPreviewScreen',
  () => import('@/features/groups/preview/GroupPreviewScreen'),
);
const GroupChatScreen = load('GroupChatScreen', importChats);
const GroupsScreen = load('GroupsScreen', () => import('@/features/groups/lists/GroupsScreen'), importChats);
const GroupsPublicScreen = load(
  'GroupsPublicScreen',
  () => import('@/features/groups/lists/GroupsPublicScreen'),
);
const GroupInvitesScreen = load(
  'GroupInvitesScreen',
  () => import('@/features/groups/lists/GroupInvitesScreen'),
);
const GroupDetailScreen = load(
  'GroupDetailScreen',
  () => import('@/features/groups/details/GroupDetailScreen'),
);
const GroupMembersScreen = load(
  'GroupMembersScreen',
  () => import('@/features/groups/members/GroupMembersScreen'),
);
const GroupMembersProfileSheet = load(
  'GroupMembersProfileSheet',
  () => import('@/features/groups/members/GroupMembersProfileSheet'),
);
const GroupGuideScreen = load(
  'GroupGuideScreen',
  () => import('@/features/groups/activity/GroupGuideScreen'),
);
const GroupReplyScreen = load('GroupReplyScreen', importChats);
const GroupEditScreen = load('GroupEditScreen', () => import('@/features/groups/create/GroupEditScreen'));
const GroupInviteScreen = load(
  'GroupInviteScreen',
  () => import('@/features/groups/invite/GroupInviteScreen'),
);
const GroupHighlightsScreen = load('GroupHighlightsScreen', importChats);

const NotificationsScreen = load(
  'NotificationsScreen',
  () => import('@/features/settings/notifications/NotificationsScreen'),
);

interface RouteDefinition {
  name: RouteName;
  component: ComponentType & { preload?(): Promise<void> };
  options?: RouteOptions;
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
