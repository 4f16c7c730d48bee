import { SERVICES_URL, WEB_ADDRESS } from '@/platform/addresses';

/** An empty setting counts as missing. */
const read = (value: string | undefined, fallback = ''): string => value || fallback;

/**
 * The build settings. A service without a key stays local. Expo replaces `process.env.EXPO_PUBLIC_…` at build
 * time, so each name has to be written out in full.
 */
const extra = {
  pubnubSubscribeKey: read(process.env.EXPO_PUBLIC_PUBNUB_SUBSCRIBE_KEY),
  pubnubPublishKey: read(process.env.EXPO_PUBLIC_PUBNUB_PUBLISH_KEY),
  algoliaAppId: read(process.env.EXPO_PUBLIC_ALGOLIA_APP_ID),
  agoraAppId: read(process.env.EXPO_PUBLIC_AGORA_APP_ID),
  amplitudeApiKey: read(process.env.EXPO_PUBLIC_AMPLITUDE_API_KEY),
  appsFlyerDevKey: read(process.env.EXPO_PUBLIC_APPSFLYER_DEV_KEY),
  envDev: read(process.env.EXPO_PUBLIC_ENV_DEV, 'false') === 'true',
  moengageAppId: read(process.env.EXPO_PUBLIC_MOENGAGE_APP_ID),
  amplitudeExperimentDeploymentKey: read(process.env.EXPO_PUBLIC_AMPLITUDE_EXPERIMENT_DEPLOYMENT_KEY),

  servicesUrl: SERVICES_URL,
  branchKey: read(process.env.EXPO_PUBLIC_BRANCH_KEY),
  /** Id at the service that relays pushes and delivers over-the-air updates. */
  projectId: read(process.env.EXPO_PUBLIC_PROJECT_ID),
  firebaseApiKey: read(process.env.EXPO_PUBLIC_FIREBASE_API_KEY),
  firebaseAppId: read(process.env.EXPO_PUBLIC_FIREBASE_APP_ID),
  firebaseProjectId: read(process.env.EXPO_PUBLIC_FIREBASE_PROJECT_ID),
  firebaseAuthDomain: read(process.env.EXPO_PUBLIC_FIREBASE_AUTH_DOMAIN),
  firebaseStorageBucket: read(process.env.EXPO_PUBLIC_FIREBASE_STORAGE_BUCKET),
  firebaseRegion: read(process.env.EXPO_PUBLIC_FIREBASE_REGION, 'us-central1'),
  googleClientId: read(process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID),
  sceneHost: read(process.env.EXPO_PUBLIC_SCENE_HOST, SERVICES_URL || WEB_ADDRESS),
  searchEndpoint: read(process.env.EXPO_PUBLIC_SEARCH_ENDPOINT),
  errorReportAddress: read(process.env.EXPO_PUBLIC_ERROR_REPORT_ADDRESS),
  webAddress: WEB_ADDRESS,
  linkScheme: read(process.env.EXPO_PUBLIC_LINK_SCHEME, 'virel'),
  linkDomain: read(process.env.EXPO_PUBLIC_LINK_DOMAIN, 'virel.example'),
  adminUid: read(process.env.EXPO_PUBLIC_ADMIN_UID, 'virelSystemAccount0000000001'),
};

export const Constants = { manifest: { extra } } as const;
