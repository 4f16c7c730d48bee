import type { Engagement } from '../engagement/Engagement';
import type { LocalConnection } from './LocalConnection';
import { tellServices } from './tellServices';

/** The local services only log what the engagement service would receive. */
export function localEngagement(connection: LocalConnection): Engagement {
  const tell = (event: string, properties?: object) =>
    tellServices(connection, '/events', { event: `Engagement: ${event}`, properties });
  return {
    setUserId: (uid) => tell('user', { uid }),
    setPushToken: () => tell('push token'),
    logout: () => tell('logout'),
  };
}
