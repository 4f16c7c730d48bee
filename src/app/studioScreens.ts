// One file, because the bundler puts code that several lazy files share into the entry script. The results are in it,
// with the clips that they play, because an update may remove other files before the studio ends.

export { StudioCompleteAudienceScreen } from '@/features/studio/complete/StudioCompleteAudienceScreen';
export { StudioCompleteBadgeScreen } from '@/features/studio/complete/StudioCompleteBadgeScreen';
export { StudioCompleteBonusScreen } from '@/features/studio/complete/StudioCompleteBonusScreen';
export { StudioCompleteEarnedScreen } from '@/features/studio/complete/StudioCompleteEarnedScreen';
export { StudioCompleteGoalReachedScreen } from '@/features/studio/complete/StudioCompleteGoalReachedScreen';
export { StudioCompleteListenerSummaryScreen } from '@/features/studio/complete/StudioCompleteListenerSummaryScreen';
export { StudioCompleteRecordingScreen } from '@/features/studio/complete/StudioCompleteRecordingScreen';
export { StudioCompleteReminderScreen } from '@/features/studio/complete/StudioCompleteReminderScreen';
export { StudioCompleteStatsScreen } from '@/features/studio/complete/StudioCompleteStatsScreen';
export { StudioCompleteStreakScreen } from '@/features/studio/complete/StudioCompleteStreakScreen';
export { StudioCompleteTeleportScreen } from '@/features/studio/complete/StudioCompleteTeleportScreen';
export { StudioCompleteTokenScreen } from '@/features/studio/complete/StudioCompleteTokenScreen';
export { StudioGiftSheet } from '@/features/studio/player/gifts/StudioGiftSheet';
export { StudioSoloPage } from '@/features/studio/player/listener/StudioSoloPage';
export { DockedStudioContainer } from '@/features/studio/player/public/DockedStudioContainer';
export { StudioRecordTab } from '@/features/studio/player/record/StudioRecordTab';
export { StudioDemoScreen } from '@/features/studio/player/StudioDemoScreen';
export { StudioPerformanceScreen } from '@/features/studio/player/StudioPerformanceScreen';
export { StudioPlayerBreakScreen } from '@/features/studio/player/StudioPlayerBreakScreen';
export { StudioAudienceTab } from '@/features/studio/player/sheets/audience/StudioAudienceTab';
export { StudioPlaylistTab } from '@/features/studio/player/sheets/playlist/StudioPlaylistTab';
export { RecordingPlayScreen } from '@/features/works/clips/RecordingPlayScreen';
