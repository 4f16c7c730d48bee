import type { ErrorReporting } from '../errors/ErrorReporting';
import { lazyKit } from '../lazyKit';

/** The SDK is loaded at once, because it also reports uncaught errors from its start on. */
export function sentryErrors(address: string): ErrorReporting {
  const sentry = lazyKit('Sentry', async () => {
    const kit = await import('@sentry/react-native');
    kit.init({ dsn: address, debug: false, tracesSampleRate: 1, profilesSampleRate: 1 });
    return kit;
  });
  sentry.tell(() => undefined);
  return {
    setUser: (uid) => sentry.tell((kit) => kit.setUser(uid === null ? null : { id: uid })),
    captureMessage: (message, extra) => sentry.tell((kit) => kit.captureMessage(message, { extra })),
    setContext: (name, facts) => sentry.tell((kit) => kit.setContext(name, facts)),
    addBreadcrumb: (category, message) =>
      sentry.tell((kit) => kit.addBreadcrumb({ category, message, type: category, level: 'info' })),
  };
}
