import type { Analytics } from '../analytics/Analytics';
import type { Engagement } from '../engagement/Engagement';
import type { ErrorReporting } from '../errors/ErrorReporting';
import type { LocalConnection } from './LocalConnection';

export function localErrors(connection: LocalConnection): ErrorReporting {
  let userId: string | null = null;
  const context: Record<string, unknown> = {};
  return {
    setUser(uid) {
      userId = uid;
    },
    captureMessage: (message, extra) =>
      tellServices(connection, '/reports', { userId, message, extra, context }),
    setContext(name, facts) {
      if (facts) context[name] = facts;
      else delete context[name];
    },
    addBreadcrumb: () => undefined,
  };
}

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

/** Best effort: what can't be delivered is dropped. */
const tellServices = (connection: LocalConnection, path: '/events' | '/reports', body: object): void =>
  void connection.post(path, body).catch(() => undefined);
