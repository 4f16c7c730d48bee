// One file, because the bundler puts code that several lazy files share into the entry script.

export { StudioGiftSheet } from '@/features/studio/player/gifts/StudioGiftSheet';
export { StudioSoloPage } from '@/features/studio/player/listener/StudioSoloPage';
export { DockedStudioContainer } from '@/features/studio/player/public/DockedStudioContainer';
export { StudioRecordTab } from '@/features/studio/player/record/StudioRecordTab';
export { StudioDemoScreen } from '@/features/studio/player/StudioDemoScreen';
export { StudioPerformanceScreen } from '@/features/studio/player/StudioPerformanceScreen';
export { StudioPlayerBreakScreen } from '@/features/studio/player/StudioPlayerBreakScreen';
export { StudioAudienceTab } from '@/features/studio/player/sheets/audience/StudioAudienceTab';
export { StudioPlaylistTab } from '@/features/studio/player/sheets/playlist/StudioPlaylistTab';
