import type { HistoryItem, HistoryRequest } from '../messaging/Messaging';
import type { PubnubKit } from './PubnubKit';
import { toHistoryItem } from './toHistoryItem';

/** The service gives no more than this many messages at once when their actions come along. */
const MAX_PAGE = 25;

/** Oldest first, as many as were asked for: from as many pages as that takes. */
export async function readHistory(
  kit: Pick<PubnubKit, 'fetchMessages'>,
  { channel, start, count }: HistoryRequest,
): Promise<HistoryItem[]> {
  let items: HistoryItem[] = [];
  while (items.length < count) {
    const { channels } = await kit.fetchMessages({
      channels: [channel],
      count: Math.min(MAX_PAGE, count - items.length),
      start: items[0]?.timetoken ?? start,
      includeMessageActions: true,
      stringifiedTimeToken: true,
    });
    // a page may hold less than was asked for though older messages exist: only an empty one is the last
    const page = (channels[channel] ?? []).map(toHistoryItem);
    if (page.length === 0) break;
    items = [...page, ...items];
  }
  return items;
}
