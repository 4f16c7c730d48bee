import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';

/** Each user's demo has its own channels. */
export const getMainChannelId = (studioId: string, meUid: string): string =>
  studioId === STUDIO_DEMO_ID ? `${STUDIO_DEMO_ID}-${meUid}` : studioId;

/** Carries the chat and the backend's studio-wide events. */
export const getMainChannel = (mainChannelId: string): string => `studio.${mainChannelId}`;

/** Carries the player's breaks, focus and songs. */
export const getPlayerChannel = (studioId: string): string => `studio.player.${studioId}`;

/** Carries which listeners come, go, minimize the studio or leave the app. */
export const getListenersChannel = (studioId: string): string => `studio.listeners.${studioId}`;

export const isStudioChannel = (channel: string): boolean => channel.startsWith('studio.');
