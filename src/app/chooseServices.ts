/*
 * Puts together the app's services by spreading three sets over each other, where a later one
 * wins: local, hosted, then single. The hosted set comes whole or not at all. `isHosted` returns
 * false if none of its keys is set, and spreading false adds nothing; if just some are set it
 * throws, so no half-hosted mix starts.
 */
import type { Services } from '@/base/services';
import { agoraVoice } from '@/platform/agora/agoraVoice';
import { plainDeepLinks } from '@/platform/deepLinks/plainDeepLinks';
import { firebaseAuth } from '@/platform/firebase/firebaseAuth';
import { firebaseDatabase } from '@/platform/firebase/firebaseDatabase';
import { firebaseFiles } from '@/platform/firebase/firebaseFiles';
import { firebaseFunctions } from '@/platform/firebase/firebaseFunctions';
import type { FirebaseConfig } from '@/platform/firebase/openProject';
import { getLaunchAddress } from '@/platform/links/getLaunchAddress';
import { localServices } from '@/platform/local/localServices';
import { deviceNotifications } from '@/platform/notifications/deviceNotifications';
import { pubnubMessaging } from '@/platform/pubnub/pubnubMessaging';
import { isHosted } from './isHosted';
import { type Settings, singleServices } from './singleServices';

/**
 * Runs only after `isHosted` has returned true, so the keys checked there are not empty. The
 * result is partial: a service not named here keeps its local version.
 */
function hostedSet(settings: Settings): Partial<Services> {
  const { firebaseProjectId: projectId } = settings;
  // `||` rather than `??`, so that an empty setting falls back too: project `demo` gets
  // `demo.firebaseapp.com` and `demo.firebasestorage.app`.
  const config: FirebaseConfig = {
    projectId,
    apiKey: settings.firebaseApiKey,
    appId: settings.firebaseAppId,
    authDomain: settings.firebaseAuthDomain || `${projectId}.firebaseapp.com`,
    storageBucket: settings.firebaseStorageBucket || `${projectId}.firebasestorage.app`,
    region: settings.firebaseRegion,
    googleClientId: settings.googleClientId,
  };
  // All four Firebase services get the same config and so use one project.
  return {
    auth: firebaseAuth(config),
    database: firebaseDatabase(config),
    functions: firebaseFunctions(config),
    files: firebaseFiles(config),
    messaging: pubnubMessaging({
      subscribeKey: settings.pubnubSubscribeKey,
      publishKey: settings.pubnubPublishKey,
    }),
    voice: agoraVoice(settings.agoraAppId),
    deepLinks: plainDeepLinks(settings.webAddress, getLaunchAddress),
    // A made-up token would be saved in the user's hosted record.
    notifications: { ...deviceNotifications, getPushToken: async () => null },
  };
}

/** Uses the hosted services whose keys are set, and the local ones for all others. */
export const chooseServices = (settings: Settings): Services => ({
  ...localServices(settings.servicesUrl),
  ...(isHosted(settings) && hostedSet(settings)),
  ...singleServices(settings),
});
