/**
 * Maps the names used in code to the keys under which the flag service returns its variants. The
 * type below shares the object's name, so one import serves as both.
 */
export const FeatureFlagKey = {
  AdminDeveloperMode: 'admin-developer-mode',
  ClientVersion: 'client-version',
  UpdatesEmergency: 'expo-updates-emergency',
  SearchSongsUsingMeilisearch: 'search-songs-using-meilisearch',
  StudioPreviewAutoJoin: 'studio-preview-auto-join',
  StudioAgoraEngineSettings: 'studio-agora-engine-settings',
  StudioPresentViaPush: 'studio-present-via-push',
  StudioListenerFireflowOrbUse: 'studio-listener-fireglow-orb-use',
  LiveNowFilterSheet: 'live-now-filter-sheet',
  PlayerTeleport: 'player-teleport',
  FirstJoinGift: 'first-join-gift',
  GoldenHour: 'golden-hour',
} as const;

export type FeatureFlagKey = (typeof FeatureFlagKey)[keyof typeof FeatureFlagKey];

/**
 * The manager creates its flags and listener sets from this list and ignores other keys in an
 * answer.
 */
export const FEATURE_FLAG_KEYS: readonly FeatureFlagKey[] = Object.values(FeatureFlagKey);
