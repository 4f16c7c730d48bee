import type { Settings } from './singleServices';

/** These services share the user's identity, and the server functions issue the keys for the others. */
const TOGETHER = {
  firebaseApiKey: 'EXPO_PUBLIC_FIREBASE_API_KEY',
  firebaseAppId: 'EXPO_PUBLIC_FIREBASE_APP_ID',
  firebaseProjectId: 'EXPO_PUBLIC_FIREBASE_PROJECT_ID',
  pubnubSubscribeKey: 'EXPO_PUBLIC_PUBNUB_SUBSCRIBE_KEY',
  pubnubPublishKey: 'EXPO_PUBLIC_PUBNUB_PUBLISH_KEY',
  agoraAppId: 'EXPO_PUBLIC_AGORA_APP_ID',
} as const satisfies Partial<Record<keyof Settings, string>>;

/** Whether the hosted services are on. An incomplete set of keys is an error, which names the missing ones. */
export function isHosted(settings: Pick<Settings, keyof typeof TOGETHER>): boolean {
  const names = Object.entries(TOGETHER) as [keyof typeof TOGETHER, string][];
  const missing = names.filter(([key]) => !settings[key]).map(([, variable]) => variable);
  if (missing.length === names.length) return false;
  if (missing.length > 0) {
    throw new Error(
      `The hosted services need each other. Missing in the build's environment: ${missing.join(', ')}`,
    );
  }
  return true;
}
