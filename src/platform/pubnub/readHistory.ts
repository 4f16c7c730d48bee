import type { HistoryItem, HistoryRequest } from '../messaging/Messaging';
import type { PubnubKit } from './PubnubKit';
import { toHistoryItem } from './toHistoryItem';

/** The service's limit for messages that are read together with their actions. */
const MAX_PAGE = 25;

/** Reads as many pages as it takes to get `count` messages. Oldest first. */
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
    // A page may be short although older messages exist: only an empty page is the last.
    const page = (channels[channel] ?? []).map(toHistoryItem);
    if (page.length === 0) break;
    items = [...page, ...items];
  }
  return items;
}
