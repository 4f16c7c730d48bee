/*
 * Builds the voice engine's settings from the flag's payload, whether the flag is on or off.
 */
import { useMemo } from 'react';
import {
  type AgoraEngineSettings,
  AUDIO_PROFILES,
  DEFAULT_AGORA_ENGINE_SETTINGS,
} from './AgoraEngineSettings';
import type { FeatureFlag } from './FeatureFlag';
import { FeatureFlagKey } from './FeatureFlagKey';
import { useFeatureFlag } from './useFeatureFlag';

function readAgoraEngineSettings(flag: FeatureFlag): AgoraEngineSettings {
  // Payload fields replace the defaults one by one; without a payload, the defaults remain.
  const settings = { ...DEFAULT_AGORA_ENGINE_SETTINGS, ...(flag.payload as Partial<AgoraEngineSettings>) };
  return AUDIO_PROFILES.includes(settings.quality)
    ? settings
    : { ...settings, quality: DEFAULT_AGORA_ENGINE_SETTINGS.quality };
}

export function useStudioAgoraEngineSettings(): AgoraEngineSettings {
  const flag = useFeatureFlag(FeatureFlagKey.StudioAgoraEngineSettings);
  // The manager keeps the same flag object until its content changes, so the settings object stays
  // the same too.
  return useMemo(() => readAgoraEngineSettings(flag), [flag]);
}
