/** In a browser the local services serve the app itself. */
const pageOrigin = typeof location === 'object' ? location.origin : 'http://localhost:4600';

/** Where the local services answer. Beside the hosted ones there are none, unless an address is given. */
export const SERVICES_URL =
  process.env.EXPO_PUBLIC_SERVICES_URL || (process.env.EXPO_PUBLIC_FIREBASE_PROJECT_ID ? '' : pageOrigin);
