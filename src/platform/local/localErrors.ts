import type { ErrorReporting } from '../errors/ErrorReporting';
import type { LocalConnection } from './LocalConnection';
import { tellServices } from './tellServices';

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
