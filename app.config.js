const {
  EXPO_PUBLIC_AGORA_APP_ID: agoraAppId,
  EXPO_PUBLIC_BRANCH_KEY: branchKey,
  EXPO_PUBLIC_MOENGAGE_APP_ID: moengageAppId,
  MOENGAGE_DATA_CENTER: moengageDataCenter = '1',
  EXPO_PUBLIC_LINK_SCHEME: linkScheme = 'virel',
  EXPO_PUBLIC_LINK_DOMAIN: linkDomain = 'virel.example',
  EXPO_PUBLIC_PROJECT_ID: projectId,
  UPDATE_CHANNEL: updateChannel = 'production',
  GOOGLE_SERVICES_FILE: googleServicesFile,
  SENTRY_AUTH_TOKEN: sentryToken,
  SENTRY_ORG: sentryOrganization,
  SENTRY_PROJECT: sentryProject,
} = process.env;

/** What of `app.json` depends on the deployment, and what the phone build needs besides the app's code. */
module.exports = ({ config }) => ({
  ...config,
  // Google's sign-in returns to the package's own name.
  scheme: [linkScheme, config.android.package],
  runtimeVersion: { policy: 'fingerprint' },
  // Only Expo's own build service would add the channel, and the server refuses requests without one.
  updates: projectId
    ? {
        url: `https://u.expo.dev/${projectId}`,
        requestHeaders: { 'expo-channel-name': updateChannel },
      }
    : { enabled: false },
  extra: projectId ? { eas: { projectId } } : {},
  android: {
    ...config.android,
    googleServicesFile,
    permissions: [
      'android.permission.READ_CONTACTS',
      // The voice SDK's own manifest lacks it, though newer phones demand it for the microphone of a headset.
      ...(agoraAppId ? ['android.permission.BLUETOOTH_CONNECT'] : []),
    ],
    // Packages and the template bring these; no screen needs them. Photos are chosen on the phone's own page, and
    // pictures are saved without reading others. The voice SDK measures the Wi-Fi.
    blockedPermissions: [
      ...(agoraAppId ? [] : ['android.permission.ACCESS_WIFI_STATE']),
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.VIBRATE',
      'android.permission.WRITE_CONTACTS',
      'com.google.android.gms.permission.AD_ID',
    ],
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: linkDomain }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  plugins: [
    ['expo-audio', { enableBackgroundPlayback: false }],
    ['expo-image-picker', { cameraPermission: false }],
    ['expo-media-library', { granularPermissions: [] }],
    ['expo-notifications', { icon: './assets/icon-monochrome.png', color: '#5b4b8a' }],
    ['expo-splash-screen', { image: './assets/splash.png', imageWidth: 200, backgroundColor: '#101012' }],
    './plugins/withLastingPage',
    './plugins/withoutBackup',
    './plugins/withoutMirroring',
    './plugins/withoutScreenSharing',
    './plugins/withStoreRelease',
    './plugins/withStudioService',
    ['./plugins/withBranch', { apiKey: branchKey }],
    ...(moengageAppId
      ? [['./plugins/withMoEngage', { appId: moengageAppId, dataCenter: moengageDataCenter }]]
      : []),
    // A release build then sends its source maps, without which reports name no line. The command that sends those of
    // an update looks for the plugin by this name.
    ...(sentryToken
      ? [['@sentry/react-native/expo', { organization: sentryOrganization, project: sentryProject }]]
      : []),
  ],
});
