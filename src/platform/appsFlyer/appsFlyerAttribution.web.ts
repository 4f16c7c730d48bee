import type { Analytics } from '../analytics/Analytics';

/** In a browser, there are no installs to attribute. */
export const appsFlyerAttribution = (_devKey: string): Pick<Analytics, 'track'> | undefined => undefined;
