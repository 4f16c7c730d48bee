const {
  EXPO_PUBLIC_BRANCH_KEY: branchKey,
  EXPO_PUBLIC_MOENGAGE_APP_ID: moengageAppId,
  MOENGAGE_DATA_CENTER: moengageDataCenter = '1',
  EXPO_PUBLIC_LINK_SCHEME: linkScheme = 'virel',
  EXPO_PUBLIC_LINK_DOMAIN: linkDomain = 'virel.example',
  EXPO_PUBLIC_PROJECT_ID: projectId,
  GOOGLE_SERVICES_FILE: googleServicesFile,
} = process.env;

/** What of `app.json` depends on the deployment, and what the phone build needs besides the app's code. */
module.exports = ({ config }) => ({
  ...config,
  scheme: linkScheme,
  runtimeVersion: { policy: 'fingerprint' },
  updates: projectId ? { url: `https://u.expo.dev/${projectId}` } : { enabled: false },
  extra: projectId ? { eas: { projectId } } : {},
  android: {
    ...config.android,
    googleServicesFile,
    permissions: ['android.permission.READ_CONTACTS'],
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
    ['expo-media-library', { granularPermissions: ['photo'] }],
    'expo-notifications',
    'expo-secure-store',
    './plugins/withStudioService',
    ['./plugins/withBranch', { apiKey: branchKey }],
    ...(moengageAppId
      ? [['./plugins/withMoEngage', { appId: moengageAppId, dataCenter: moengageDataCenter }]]
      : []),
  ],
});
