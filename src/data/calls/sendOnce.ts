import { retryWithBackoff } from '@/base/retryWithBackoff';
import { rememberAccount } from '@/base/session/userGone';
import type { MessagingClient } from '@/platform/messaging/Messaging';
import { orFind } from './orFind';
import { isRefusal } from './refusals';

interface Sending<T> {
  /** Ends a pause as soon as the connection is back. */
  messaging: Pick<MessagingClient, 'watchStatus'>;
  send: () => Promise<T>;
  /** Looks for it where it would have arrived, and resolves to undefined if it isn't there. */
  find: () => Promise<T | undefined>;
}

/**
 * Sends something that must not arrive twice. Without an answer it may have arrived, so this doesn't reject before
 * `find` could look.
 */
export function sendOnce<T>({ messaging, send, find }: Sending<T>): Promise<T> {
  const isWanted = rememberAccount();
  return orFind(send(), () =>
    retryWithBackoff(find, {
      isTransient: (error) => !isRefusal(error),
      isWanted,
      wait: (ms) => waitForConnection(messaging, ms),
    }),
  );
}

/** Waits until the time has passed or the connection is back. */
export const waitForConnection = (messaging: Pick<MessagingClient, 'watchStatus'>, ms: number) =>
  new Promise<void>((resolve) => {
    const finish = () => {
      clearTimeout(timer);
      stopWatching();
      resolve();
    };
    const timer = setTimeout(finish, ms);
    const stopWatching = messaging.watchStatus(
      ({ category }) => category === 'PNReconnectedCategory' && finish(),
    );
  });
