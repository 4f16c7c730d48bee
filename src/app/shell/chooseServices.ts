/*
 * Puts together the app's services from the settings of the build. Local services form the base,
 * the hosted set covers them if all its keys are there, and single services come last and win over
 * both. A partly configured hosted set stops the start with an error instead of mixing the two.
 */
import type { Services } from '@/app/base/services';
import { agoraVoice } from '@/platform/agora/agoraVoice';
import type { FirebaseConfig } from '@/platform/firebase/FirebaseConfig';
import { firebaseAuth } from '@/platform/firebase/firebaseAuth';
import { firebaseDatabase } from '@/platform/firebase/firebaseDatabase';
import { firebaseFiles } from '@/platform/firebase/firebaseFiles';
import { firebaseFunctions } from '@/platform/firebase/firebaseFunctions';
import { localServices } from '@/platform/local/localServices';
import { pubnubMessaging } from '@/platform/pubnub/pubnubMessaging';
import { type Settings, singleServices } from './singleServices';

/** These services know the user by one identity, and the server functions hand out the keys of the others. */
const TOGETHER = {
  firebaseApiKey: 'EXPO_PUBLIC_FIREBASE_API_KEY',
  firebaseAppId: 'EXPO_PUBLIC_FIREBASE_APP_ID',
  firebaseProjectId: 'EXPO_PUBLIC_FIREBASE_PROJECT_ID',
  pubnubSubscribeKey: 'EXPO_PUBLIC_PUBNUB_SUBSCRIBE_KEY',
  pubnubPublishKey: 'EXPO_PUBLIC_PUBNUB_PUBLISH_KEY',
  agoraAppId: 'EXPO_PUBLIC_AGORA_APP_ID',
} as const satisfies Partial<Record<keyof Settings, string>>;

/** Whether the hosted set is on. Half a set is a mistake, which is named. */
export function isHosted(settings: Pick<Settings, keyof typeof TOGETHER>): boolean {
  // Object.entries types its keys as plain strings; the cast brings back the setting names, so
  // they can index settings.
  const names = Object.entries(TOGETHER) as [keyof typeof TOGETHER, string][];
  // An empty string counts as missing, just like undefined.
  const missing = names.filter(([key]) => !settings[key]).map(([, variable]) => variable);
  // With all six missing the hosted set is simply off. With one to five missing the error below
  // lists their variables: if only agoraAppId is unset, it names EXPO_PUBLIC_AGORA_APP_ID alone.
  if (missing.length === names.length) return false;
  if (missing.length > 0) {
    throw new Error(
      `The hosted services need each other. Missing in the build's environment: ${missing.join(', ')}`,
    );
  }
  return true;
}

/**
 * Runs only after isHosted has returned true, so the six shared keys are known to be filled.
 */
function hostedSet(settings: Settings): Partial<Services> {
  const { firebaseProjectId: projectId } = settings;
  // The auth domain and the storage bucket are derived from the project id when they are unset.
  // The || operator makes an empty string fall back as well, which ?? would not do.
  const config: FirebaseConfig = {
    projectId,
    apiKey: settings.firebaseApiKey,
    appId: settings.firebaseAppId,
    authDomain: settings.firebaseAuthDomain || `${projectId}.firebaseapp.com`,
    storageBucket: settings.firebaseStorageBucket || `${projectId}.firebasestorage.app`,
    region: settings.firebaseRegion,
    googleClientId: settings.googleClientId,
  };
  // May come back empty. The spread below then adds no voice key at all, so the local voice
  // service stays; a key set to undefined would overwrite it.
  const voice = agoraVoice(settings.agoraAppId);
  return {
    auth: firebaseAuth(config),
    database: firebaseDatabase(config),
    functions: firebaseFunctions(config),
    files: firebaseFiles(config),
    messaging: pubnubMessaging({
      subscribeKey: settings.pubnubSubscribeKey,
      publishKey: settings.pubnubPublishKey,
    }),
    ...(voice && { voice }),
  };
}

/** The hosted services whose keys are set, and the local ones for all others. */
export const chooseServices = (settings: Settings): Services => ({
  ...localServices(settings.servicesUrl),
  ...(isHosted(settings) && hostedSet(settings)),
  ...singleServices(settings),
});
