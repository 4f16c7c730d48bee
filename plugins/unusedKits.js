/** Vendors' kits that start with the phone, not with the app's code, and the variable that switches each on. */
const KITS = {
  'react-native-appsflyer': 'EXPO_PUBLIC_APPSFLYER_DEV_KEY',
  'react-native-branch': 'EXPO_PUBLIC_BRANCH_KEY',
  'react-native-moengage': 'EXPO_PUBLIC_MOENGAGE_APP_ID',
};

exports.unusedKits = () =>
  Object.entries(KITS)
    .filter(([, variable]) => !process.env[variable])
    .map(([name]) => name);
