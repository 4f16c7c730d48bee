import type { Analytics } from '../analytics/Analytics';
import type { LocalConnection } from './LocalConnection';
import { tellServices } from './tellServices';

export function localAnalytics(connection: LocalConnection, receiver = 'analytics'): Analytics {
  let userId: string | null = null;
  return {
    setUserId(uid) {
      userId = uid;
    },
    getDeviceId: async () => 'local',
    track: (event, properties) =>
      tellServices(connection, '/events', { receiver, userId, event, properties }),
  };
}
