import { retryWithBackoff } from '@/base/retryWithBackoff';
import { rememberAccount } from '@/base/session/userGone';
import type { MessagingClient } from '@/platform/messaging/Messaging';
import { orFind } from './orFind';
import { isRefusal } from './refusals';

/** Only a refusal says for certain that nothing was sent. */
const isUnanswered = (error: unknown) => !isRefusal(error);

interface Sending<T> {
  /** Ends a pause as soon as the connection is back. */
  messaging?: Pick<MessagingClient, 'watchStatus'>;
  send: () => Promise<T>;
  /** Looks for it where it would have arrived, and resolves to undefined if it isn't there. */
  find: () => Promise<T | undefined>;
  /** How often it is sent again after it hasn't arrived. */
  maxRetries?: number;
}

/**
 * Sends something that must not arrive twice. Without an answer it may have arrived, so this neither rejects nor sends
 * it again before `find` could look.
 */
export function sendOnce<T>({ messaging, send, find, maxRetries = 0 }: Sending<T>): Promise<T> {
  const options = {
    isTransient: isUnanswered,
    isWanted: rememberAccount(),
    ...(messaging && { wait: (ms: number) => waitForConnection(messaging, ms) }),
  };
  const attempt = () => orFind(send(), () => retryWithBackoff(find, options));
  return retryWithBackoff(attempt, { ...options, maxRetries });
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
