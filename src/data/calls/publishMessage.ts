import type { MessagingClient, Publication, Timetoken } from '@/platform/messaging/Messaging';

/** Of the channel's history. */
const RECENT = 10;

/** Publishes a message that has an id of its own. One whose answer got lost, as between two networks, counts as sent. */
export async function publishMessage(
  messaging: MessagingClient,
  publication: Publication & { message: { id: string } },
): Promise<Timetoken> {
  const { channel, message } = publication;
  try {
    return await messaging.publish(publication);
  } catch (error) {
    const recent = await messaging.fetchMessages({ channel, count: RECENT }).catch(() => []);
    const sent = recent.find((item) => (item.message as { id?: unknown } | null)?.id === message.id);
    if (!sent) throw error;
    return sent.timetoken;
  }
}
