/** Vendors' SDKs with native code, and the variable that switches each on. */
const KITS = {
  '@amplitude/analytics-react-native': 'EXPO_PUBLIC_AMPLITUDE_API_KEY',
  '@sentry/react-native': 'EXPO_PUBLIC_ERROR_REPORT_ADDRESS',
  'react-native-agora': 'EXPO_PUBLIC_AGORA_APP_ID',
  'react-native-appsflyer': 'EXPO_PUBLIC_APPSFLYER_DEV_KEY',
  'react-native-branch': 'EXPO_PUBLIC_BRANCH_KEY',
  'react-native-moengage': 'EXPO_PUBLIC_MOENGAGE_APP_ID',
};

exports.unusedKits = () =>
  Object.entries(KITS)
    .filter(([, variable]) => !process.env[variable])
    .map(([name]) => name);
