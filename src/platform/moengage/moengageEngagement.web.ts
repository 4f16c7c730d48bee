import type { Engagement } from '../engagement/Engagement';

/** A browser receives no pushes. */
export const moengageEngagement = (_appId: string): Engagement | undefined => undefined;
