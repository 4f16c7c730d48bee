import type { Analytics } from '../analytics/Analytics';

/** A browser installs nothing. */
export const appsFlyerAttribution = (_devKey: string): Pick<Analytics, 'track'> | undefined => undefined;
