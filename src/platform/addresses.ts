/** In a browser, the local services also serve the app's pages. */
const pageOrigin = typeof location === 'object' ? location.origin : 'http://localhost:4600';

/** Empty when the hosted services are used, unless an address is given. */
export const SERVICES_URL =
  process.env.EXPO_PUBLIC_SERVICES_URL || (process.env.EXPO_PUBLIC_FIREBASE_PROJECT_ID ? '' : pageOrigin);

/** Shared links start with it. */
export const WEB_ADDRESS = process.env.EXPO_PUBLIC_WEB_ADDRESS || 'https://virel.example';
