/*
 * Guards the opening of a screen whose name arrives as a plain string. The types divide the route
 * names by whether parameters may be left out, and a table carries the names that need them into
 * run time. The guard accepts a name that is a route and not a key of that table, and narrows its
 * type accordingly.
 */
import { hasRoute } from '@/base/navigation/navigate';
import type { RootParams, RouteName } from '@/base/navigation/RootParams';

/**
 * Maps each route to its own name or to `never`, then joins the results into a union, in which
 * `never` vanishes. `Work` needs a `songId` and stays; `Profile` admits `undefined` and drops out.
 */
type RouteNeedingParams = {
  [Name in RouteName]: undefined extends RootParams[Name] ? never : Name;
}[RouteName];
/**
 * The names that `goTo` accepts without a second argument.
 */
type OpenableRoute = Exclude<RouteName, RouteNeedingParams>;

/** Checked by the compiler against `RootParams`, which doesn't exist at run time. */
const NEEDS_PARAMS: Record<RouteNeedingParams, true> = {
  OnboardForm: true,
  OnboardConfettiHorn: true,
  StudioPerformance: true,
  StudioPlaylist: true,
  StudioAudience: true,
  StudioRecord: true,
  StudioGiftSheet: true,
  StudioPlayerBreak: true,
  StudioCompleteStats: true,
  StudioCompleteBonus: true,
  StudioCompleteStreak: true,
  StudioCompleteBadge: true,
  StudioCompleteToken: true,
  StudioCompleteRecording: true,
  StudioCompleteEarned: true,
  StudioCompleteTeleport: true,
  StudioCompleteReminder: true,
  StudioCompleteListenerSummary: true,
  StudioCompleteGoalReachedScreen: true,
  StudioCompleteAudience: true,
  StudioFeedback: true,
  StudioDetail: true,
  StudiosPlayedOnDay: true,
  WorksList: true,
  RecordingListScreen: true,
  RecordingPlayScreen: true,
  ImageLightbox: true,
  ProfileSheet: true,
  ProfileFollowers: true,
  Work: true,
  WorkLeaders: true,
  WorkPost: true,
  WorkPostCreate: true,
  WorkQuestion: true,
  WorkQuestionCreate: true,
  ChallengeSendHighlight: true,
  GroupPreview: true,
  GroupReply: true,
  GroupDetail: true,
  GroupMembers: true,
  GroupMembersProfileSheet: true,
  GroupHighlights: true,
  GroupGuide: true,
  GroupEdit: true,
  GroupInvite: true,
  GroupCreate: true,
  GroupChat: true,
  ShopCategory: true,
  ItemPurchased: true,
  QuestPreview: true,
  QuestDetails: true,
  QuestTeam: true,
  QuestInfo: true,
  QuestChat: true,
  FindQuestTeam: true,
  CreateQuestTeam: true,
  QuestBadgeDetail: true,
  ChatroomReply: true,
  Popover: true,
  ActionMenu: true,
};

/** Whether a name from outside is a screen that opens without parameters. */
export const canOpenByName = (name: string): name is OpenableRoute =>
  hasRoute(name) && !(name in NEEDS_PARAMS);
