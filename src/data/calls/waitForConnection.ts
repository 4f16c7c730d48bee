import type { MessagingClient } from '@/platform/messaging/Messaging';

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
