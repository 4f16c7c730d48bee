import { SERVICES_URL, WEB_ADDRESS } from '@/platform/addresses';

/** Scheme and host that serve the app's pictures and videos, without a trailing slash. */
export const DOMAIN = process.env.EXPO_PUBLIC_ASSET_HOST || SERVICES_URL || WEB_ADDRESS;

const DESIGN = `${DOMAIN}/design/`;
const IMAGES = `${DESIGN}oka-images/`;
const WEBP = `${IMAGES}webp/`;

/** Folders of the asset host, each with a trailing slash. */
export const assetFolders = {
  icons: `${DESIGN}icons/`,
  illustrations: `${DESIGN}illus/`,
  textures: `${DESIGN}texture/`,
  rings: `${DESIGN}rings-sm/`,
  instruments: `${DESIGN}oka-instruments/`,
  images: IMAGES,
  personalize: `${IMAGES}personalize/`,
  webp: WEBP,
  shop: `${WEBP}shop/`,
  avatars: `${DESIGN}ilsen/`,
  share: `${DESIGN}oka-share/`,
  badges: `${DESIGN}oka-badges/`,
  challengeBadges: `${DESIGN}oka-badges/Challenges/`,
  videos: `${DESIGN}oka-videos/`,
} as const;
