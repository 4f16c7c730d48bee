/*
 * Decides whether a plain string may be used to open a screen. The types work out which routes
 * require parameters, and the table repeats them as values, since types are gone at run time.
 */
import { isRouteBuilt } from '@/app/base/navigation/builtRoutes';
import type { RootParams, RouteName } from '@/app/base/navigation/RootParams';

/**
 * Keeps a name only if its parameters cannot be undefined. Because the table is a Record over this
 * union, a route that begins to require parameters fails to compile until it is listed, and one
 * that stops requiring them fails until it is removed.
 */
type Demanding = { [Name in RouteName]: undefined extends RootParams[Name] ? never : Name }[RouteName];
type Undemanding = Exclude<RouteName, Demanding>;

/** Screens that show nothing without parameters. */
const DEMANDING: Record<Demanding, true> = {
  OnboardForm: true,
  OnboardConfettiHorn: true,
  StudioPerformance: true,
  StudioPlaylist: true,
  StudioAudience: true,
  StudioRecord: true,
  StudioGiftSheet: true,
  StudioPlayerBreak: true,
  StudioCompleteStats: true,
  StudioCompleteListenerSummary: true,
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
  GroupHighlights: true,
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
  Popover: true,
  ActionMenu: true,
};

/** Whether a name that comes from outside is a screen that opens without parameters. */
export const canOpenByName = (name: string): name is Undemanding =>
  isRouteBuilt(name as RouteName) && !(name in DEMANDING);
