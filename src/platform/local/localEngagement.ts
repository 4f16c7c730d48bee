import type { Engagement } from '../engagement/Engagement';
import type { LocalConnection } from './LocalConnection';

/** The local services only note what the engagement service would be told. */
export function localEngagement(connection: LocalConnection): Engagement {
  const tell = (event: string, properties?: object) =>
    void connection.post('/events', { event: `Engagement: ${event}`, properties }).catch(() => undefined);
  return {
    setUserId: (uid) => tell('user', { uid }),
    setPushToken: () => tell('push token'),
    logout: () => tell('logout'),
  };
}
