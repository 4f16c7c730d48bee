import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';

/** Every user's demo has channels of its own. */
export const getMainChannelId = (studioId: string, meUid: string): string =>
  studioId === STUDIO_DEMO_ID ? `${STUDIO_DEMO_ID}-${meUid}` : studioId;

/** Chat and the backend's studio-wide events. */
export const getMainChannel = (mainChannelId: string): string => `studio.${mainChannelId}`;

/** The player's breaks, focus and songs. */
export const getPlayerChannel = (studioId: string): string => `studio.player.${studioId}`;

/** Listeners coming, going and paying attention. */
export const getListenersChannel = (studioId: string): string => `studio.listeners.${studioId}`;

export const isStudioChannel = (channel: string): boolean => channel.startsWith('studio.');
