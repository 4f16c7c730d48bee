import type { Services } from '@/base/services';
import type { Constants } from '@/base/settings';
import { amplitudeAnalytics } from '@/platform/amplitude/amplitudeAnalytics';
import { amplitudeFlags } from '@/platform/amplitude/amplitudeFlags';
import { appsFlyerAttribution } from '@/platform/appsFlyer/appsFlyerAttribution';
import { branchDeepLinks } from '@/platform/branch/branchDeepLinks';
import { moengageEngagement } from '@/platform/moengage/moengageEngagement';
import { relayedNotifications } from '@/platform/notifications/relayedNotifications';
import { hostedSearch } from '@/platform/search/hostedSearch';
import { sentryErrors } from '@/platform/sentry/sentryErrors';

export type Settings = typeof Constants.manifest.extra;

const onlyChosen = (services: object): Partial<Services> =>
  Object.fromEntries(Object.entries(services).filter(([, service]) => service));

/** The hosted services that work without the others: those whose keys are set, and which this device supports. */
export const singleServices = (settings: Settings): Partial<Services> => {
  const {
    algoliaAppId,
    searchEndpoint,
    amplitudeApiKey,
    amplitudeExperimentDeploymentKey,
    appsFlyerDevKey,
    moengageAppId,
    branchKey,
    errorReportAddress,
    projectId,
  } = settings;
  return onlyChosen({
    search: algoliaAppId && hostedSearch({ algoliaAppId, meilisearchAddress: searchEndpoint }),
    analytics: amplitudeApiKey && amplitudeAnalytics(amplitudeApiKey),
    flags: amplitudeExperimentDeploymentKey && amplitudeFlags(amplitudeExperimentDeploymentKey),
    attribution: appsFlyerDevKey && appsFlyerAttribution(appsFlyerDevKey),
    engagement: moengageAppId && moengageEngagement(moengageAppId),
    deepLinks: branchKey && branchDeepLinks(),
    errors: errorReportAddress && sentryErrors(errorReportAddress),
    notifications: projectId && relayedNotifications,
  });
};
