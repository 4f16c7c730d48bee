/*
 * Builds the web addresses of four kinds of scene. A caller picks an entry of SceneSpecs and hands
 * its url function the scene's values; that function fixes the page and the extras, and
 * getSceneUrl turns them into one query string. The host is read from the app settings on each
 * call, not when the module loads.
 */
import { Constants } from '@/base/settings';
import { toQueryString } from '@/format/values';
import type { AvatarConfiguration, VectorAvatar, VectorRoom } from './vectors';

interface SceneParams {
  vectorAvatar: VectorAvatar;
  vectorRoom?: VectorRoom;
  name?: string;
  avatarConfiguration?: AvatarConfiguration;
  instrument?: string;
  withStars?: boolean;
  isPerformance?: boolean;
}

/**
 * Each name here becomes a query key, so a new part of AvatarConfiguration stays out of the
 * address until it is listed.
 */
const CONFIGURATION_FIELDS: readonly (keyof AvatarConfiguration)[] = [
  'body',
  'skinTone',
  'hairStyle',
  'hairColor',
  'outfitTop',
  'outfitTopColor',
  'outfitBottom',
  'outfitBottomColor',
  'outfitShoes',
  'outfitShoesColor',
  'accessory',
];

/** Other users' apps have stored these configurations, so only known fields may get into the address. */
const knownFields = (configuration: AvatarConfiguration | undefined): AvatarConfiguration =>
  Object.fromEntries(CONFIGURATION_FIELDS.map((field) => [field, configuration?.[field] ?? null]));

/** The address of the web page that draws the scene. */
function getSceneUrl(
  page: string,
  params: SceneParams,
  extras: { withOrbit?: boolean; isTransparent?: boolean } = {},
): string {
  const { vectorAvatar, vectorRoom, name, avatarConfiguration, instrument, withStars, isPerformance } =
    params;
  // Flags go in as true or null, never as false, and an empty name or instrument becomes null too.
  // Without a configuration its eleven fields are null and avatarSchema is undefined, so
  // vectorAvatar alone describes the avatar.
  const query = toQueryString({
    ...knownFields(avatarConfiguration),
    vectorAvatar,
    name: name || null,
    vectorRoom,
    avatarSchema: avatarConfiguration && 'v2',
    orbit: avatarConfiguration && extras.withOrbit ? true : null,
    instrument: instrument || null,
    withBackgroundStars: withStars ? true : null,
    background: extras.isTransparent ? 'Transparent' : null,
    isPerformance: isPerformance ? true : null,
  });
  return `${Constants.manifest.extra.sceneHost}/v1/${page}?${query}`;
}

/** The address of each kind of scene, with the colour and the margin around it. */
export const SceneSpecs = {
  avatar: {
    url: (params: SceneParams) => getSceneUrl('avatar', params),
    backgroundColor: 'Paper',
    margin: 'None',
  },
  foyer: {
    url: (params: SceneParams) => getSceneUrl('foyer', params),
    backgroundColor: 'DeepSpace',
    margin: 'XL',
  },
  room: {
    url: (params: SceneParams) => getSceneUrl('room', params, { isTransparent: true }),
    backgroundColor: 'DeepSpace',
    margin: 'XL',
  },
  person: {
    // Orbit also needs an avatarConfiguration; with only the vector it stays null.
    url: (params: SceneParams) => getSceneUrl('neutral', params, { withOrbit: true }),
    backgroundColor: 'DeepSpace',
    margin: 'None',
  },
} as const;
