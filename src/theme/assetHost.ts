import { SERVICES_URL } from '@/platform/addresses/SERVICES_URL';
import { WEB_ADDRESS } from '@/platform/addresses/WEB_ADDRESS';

/** Scheme and host that serve the app's pictures and videos, without a trailing slash. */
export const DOMAIN = process.env.EXPO_PUBLIC_ASSET_HOST || SERVICES_URL || WEB_ADDRESS;
