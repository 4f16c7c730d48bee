import { retryWithBackoff } from '@/base/retryWithBackoff';
import { serverNow } from '@/base/serverTime';
import { rememberAccount } from '@/base/session/userGone';
import { toTimetoken } from '@/format/dates';
import { DAY } from '@/format/durations';
import type { MessagingClient, Publication, Timetoken } from '@/platform/messaging/Messaging';
import { orFind } from './orFind';
import { isRefusal } from './refusals';
import { waitForConnection } from './waitForConnection';

const PAGE_SIZE = 25;

interface Message extends Publication {
  message: { id: string };
}

/**
 * Publishes a message that has an id of its own. If the answer gets lost, the channel's history shows whether it has
 * arrived; `since` is a message from before, which ends the search.
 */
export const publishMessage = (
  messaging: MessagingClient,
  publication: Message,
  // Not this device's clock, which may be wrong.
  since: Timetoken = toTimetoken(serverNow() - DAY),
): Promise<Timetoken> =>
  sendOnce(
    messaging,
    () => messaging.publish(publication),
    () => findMessage(messaging, publication, since),
  );

/** Without an answer it may have been sent, so this doesn't reject before `find` could look. */
function sendOnce<T>(
  messaging: MessagingClient,
  send: () => Promise<T>,
  find: () => Promise<T | undefined>,
): Promise<T> {
  const isWanted = rememberAccount();
  return orFind(send(), () =>
    retryWithBackoff(find, {
      isTransient: (error) => !isRefusal(error),
      isWanted,
      wait: (ms) => waitForConnection(messaging, ms),
    }),
  );
}

async function findMessage(
  messaging: MessagingClient,
  { channel, message }: Message,
  since: Timetoken,
): Promise<Timetoken | undefined> {
  let start: Timetoken | undefined;
  do {
    const page = await messaging.fetchMessages({ channel, start, count: PAGE_SIZE });
    const sent = page.find((item) => (item.message as { id?: unknown } | null)?.id === message.id);
    if (sent) return sent.timetoken;
    start = page[0]?.timetoken;
  } while (start !== undefined && start > since);
  return undefined;
}
