import { SERVICES_URL } from '@/platform/addresses/SERVICES_URL';
import { WEB_ADDRESS } from '@/platform/addresses/WEB_ADDRESS';

/** Base address of the host that serves the app's pictures and videos: scheme and host, no slash at the end. */
export const DOMAIN = process.env.EXPO_PUBLIC_ASSET_HOST || SERVICES_URL || WEB_ADDRESS;
