/*
 * Tells whether the app's major version reaches the minimum in the flag's payload.
 */
import { AppVersion } from '@/base/AppVersion';
import type { FeatureFlag } from './FeatureFlag';
import { FeatureFlagKey } from './FeatureFlagKey';
import { useFeatureFlag } from './useFeatureFlag';

/**
 * A minimum of '3.7' counts as 3; a missing one counts as 0.
 */
export const isClientVersionSupported = (flag: FeatureFlag): boolean =>
  Math.floor(Number(flag.payloadValue('minSupportedMajorVersion') ?? 0)) <= AppVersion.major;

export const useClientVersionSupported = (): boolean =>
  isClientVersionSupported(useFeatureFlag(FeatureFlagKey.ClientVersion));
