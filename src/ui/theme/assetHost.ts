/**
 * Base address of the host that serves the app's pictures and videos: scheme and host, no slash at the end.
 * Left empty, the local services answer: in a browser on the page's own origin.
 */
export const DOMAIN =
  process.env.EXPO_PUBLIC_ASSET_HOST ||
  process.env.EXPO_PUBLIC_SERVICES_URL ||
  (typeof location === 'object' ? location.origin : 'http://localhost:4600');
