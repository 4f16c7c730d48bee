import { Constants } from './settings';

const { extra } = Constants.manifest;

export const ALGOLIA_CONFIG = { appId: extra.algoliaAppId } as const;

export const AMPLITUDE_FEATURE_FLAG_CONFIG = {
  deploymentKey: extra.amplitudeExperimentDeploymentKey,
} as const;
