import type { Analytics } from '../analytics/Analytics';
import type { ErrorReporting } from '../errors/ErrorReporting';
import type { FlagService, FlagVariant } from '../flags/FlagService';
import type { LocalConnection } from './LocalConnection';

/** What the app tells about itself is worth a try, never a failure. */
const tell = (connection: LocalConnection, path: string, body: object) =>
  void connection.post(path, body).catch(() => undefined);

export function localAnalytics(connection: LocalConnection, receiver = 'analytics'): Analytics {
  let userId: string | null = null;
  return {
    setUserId(uid) {
      userId = uid;
    },
    getDeviceId: async () => 'local',
    track: (event, properties) => tell(connection, '/events', { receiver, userId, event, properties }),
  };
}

export function localErrors(connection: LocalConnection): ErrorReporting {
  let userId: string | null = null;
  const context: Record<string, unknown> = {};
  return {
    setUser(uid) {
      userId = uid;
    },
    captureMessage: (message, extra) => tell(connection, '/reports', { userId, message, extra, context }),
    setContext(name, facts) {
      if (facts) context[name] = facts;
      else delete context[name];
    },
    addBreadcrumb: () => undefined,
  };
}

export const localFlags = (connection: LocalConnection): FlagService => ({
  fetchVariants: (userId, timeoutMs) =>
    Promise.race([
      connection.post<Record<string, FlagVariant>>('/flags', { userId }),
      new Promise<never>((_, reject) => setTimeout(() => reject(new Error('Timed out')), timeoutMs)),
    ]),
});
