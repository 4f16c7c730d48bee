import { ChannelSubscriptions } from '../messaging/ChannelSubscriptions';
import type {
  HistoryItem,
  HistoryRequest,
  MessagingClient,
  PresenceEvent,
  Publication,
  StatusEvent,
} from '../messaging/Messaging';
import { watchNetwork } from '../network/network';
import { ServiceError } from '../ServiceError';
import type { PubnubKit } from './PubnubKit';
import { toHistoryItem } from './toHistoryItem';

const RETRY_MS = 3000;

/** Longer than the service holds an idle request open. */
const SILENCE_MS = 320_000;

/** After these, the SDK reconnects by itself or waits for a token. */
const SETTLED_OTHERWISE: readonly string[] = ['PNNetworkIssuesCategory', 'PNAccessDeniedCategory'];

/** The SDK passes on the service's answer. Presence has a channel of its own. */
const getRefusedChannels = (event: object) =>
  (event as { errorData?: { payload?: { channels?: string[] } } }).errorData?.payload?.channels?.map((name) =>
    name.replace(/-pnpres$/, ''),
  );

/** Calls made while the SDK loads run in order afterwards. */
export function createPubnubClient(loading: Promise<PubnubKit>): MessagingClient {
  const statusListeners = new Set<(event: StatusEvent) => void>();
  const tellStatus = (event: StatusEvent) => {
    for (const listener of [...statusListeners]) listener(event);
  };

  const ask = async <T>(call: (kit: PubnubKit) => Promise<T>): Promise<T> => {
    try {
      return await call(await loading);
    } catch (error) {
      throw toServiceError(error);
    }
  };
  const tell = (call: (kit: PubnubKit) => void) =>
    void loading.then(call).catch((error) => console.error('Messaging:', error));

  // On a phone, the SDK mistakes a broken connection for a request that it cancelled itself, and silently
  // stops listening. So the adapter reconnects when the network is back, and after a long silence.
  let silence: ReturnType<typeof setTimeout> | undefined;
  const heardFromService = () => {
    clearTimeout(silence);
    silence = channels.names.length > 0 ? setTimeout(resume, SILENCE_MS) : undefined;
  };
  const resume = () => {
    heardFromService();
    tell((kit) => {
      if (channels.names.length > 0) kit.reconnect();
    });
  };
  let heldToken: string | undefined;
  let wasOnline: boolean | undefined;
  const stopWatchingNetwork = watchNetwork((isOnline) => {
    if (isOnline && wasOnline === false) {
      resume();
      tellStatus({ category: 'PNReconnectedCategory' });
    }
    // When a phone changes from Wi-Fi to mobile data, it stays online, but its connections break, some of
    // them only after the change is reported.
    else if (isOnline && wasOnline) setTimeout(resume, RETRY_MS);
    wasOnline = isOnline;
  });

  /** Refused channels that wait for the next token. */
  const waiting = new Set<string>();
  const follow = (channel: string, withPresence: boolean) => {
    waiting.delete(channel);
    heardFromService();
    tell((kit) => kit.subscribe({ channels: [channel], withPresence }));
  };
  const leave = (channel: string) => {
    waiting.delete(channel);
    heardFromService();
    tell((kit) => kit.unsubscribe({ channels: [channel] }));
  };
  const channels = new ChannelSubscriptions({ follow, leave });
  /** The service refuses a request as a whole, so one refused channel would silence all others. */
  const setAside = (refused: readonly string[]) => {
    if (channels.names.every((name) => refused.includes(name) || waiting.has(name))) return;
    for (const channel of refused.filter((name) => channels.has(name) && !waiting.has(name))) {
      leave(channel);
      waiting.add(channel);
    }
  };

  tell((kit) =>
    kit.addListener({
      status(event) {
        heardFromService();
        if (event.category === 'PNConnectedCategory') {
          const { affectedChannels = [] } = event as { affectedChannels?: string[] };
          for (const channel of affectedChannels) if (!waiting.has(channel)) channels.connected(channel);
        }
        if ('error' in event && event.error && !SETTLED_OTHERWISE.includes(event.category ?? '')) {
          setTimeout(resume, RETRY_MS);
        }
        if (event.category === 'PNAccessDeniedCategory') {
          // The backend may extend a token's rights, so the same one has to reconnect the channels too.
          heldToken = undefined;
          const refused = getRefusedChannels(event);
          setAside(refused ?? []);
          tellStatus({ category: event.category, channels: refused });
        } else tellStatus({ category: event.category });
      },
      message({ channel, publisher = '', timetoken, message, customMessageType, userMetadata }) {
        heardFromService();
        channels.tell(channel, (handlers) =>
          handlers.onMessage?.({
            channel,
            publisher,
            timetoken,
            message,
            customMessageType,
            userMetadata,
          }),
        );
      },
      signal: ({ channel, publisher, timetoken, message, customMessageType }) =>
        channels.tell(channel, (handlers) =>
          handlers.onSignal?.({ channel, publisher, timetoken, message, customMessageType }),
        ),
      messageAction: ({ channel, event, data }) =>
        channels.tell(channel, (handlers) =>
          handlers.onMessageAction?.({ channel, event: event as 'added' | 'removed', data }),
        ),
      presence: (event) => {
        const { channel, action, occupancy } = event as typeof event & Pick<PresenceEvent, 'occupancy'>;
        const uuid = 'uuid' in event ? event.uuid : undefined;
        channels.tell(channel, (handlers) => handlers.onPresence?.({ channel, action, uuid, occupancy }));
      },
    }),
  );

  const toMessage = ({ channel, message, customMessageType }: Publication) => ({
    channel,
    message: message as Record<string, never>,
    customMessageType,
  });

  return {
    publish: (publication) => ask(async (kit) => (await kit.publish(toMessage(publication))).timetoken),
    signal: (publication) => ask(async (kit) => (await kit.signal(toMessage(publication))).timetoken),
    addMessageAction: (request) => ask(async (kit) => (await kit.addMessageAction(request)).data),
    removeMessageAction: (request) => ask(async (kit) => void (await kit.removeMessageAction(request))),
    fetchMessages: (request) => ask((kit) => readHistory(kit, request)),
    hereNow: (channel) =>
      ask(async (kit) => {
        const found = (await kit.hereNow({ channels: [channel] })).channels[channel];
        return {
          occupancy: found?.occupancy ?? 0,
          occupants: found?.occupants.map(({ uuid }) => uuid) ?? [],
        };
      }),

    subscribe: (channel, handlers, options) => channels.subscribe(channel, handlers, options?.withPresence),
    subscribedChannels: () => channels.names,
    unsubscribe(names) {
      for (const name of names) channels.drop(name);
    },

    setToken(token) {
      if (token === heldToken) return;
      heldToken = token;
      tell((kit) => kit.setToken(token));
      for (const channel of [...waiting]) follow(channel, channels.withPresence(channel));
      // An expired token has stopped all subscriptions.
      resume();
    },
    watchStatus(onStatus) {
      statusListeners.add(onStatus);
      return () => void statusListeners.delete(onStatus);
    },
    destroy() {
      statusListeners.clear();
      stopWatchingNetwork();
      this.unsubscribe(channels.names);
      tell((kit) => kit.destroy());
    },
  };
}

const ERROR_CODES: Record<string, string> = {
  PNNetworkIssuesCategory: 'unavailable',
  PNNetworkDownCategory: 'unavailable',
  PNServerErrorCategory: 'unavailable',
  PNTimeoutCategory: 'deadline-exceeded',
  PNCancelledCategory: 'cancelled',
  PNAccessDeniedCategory: 'permission-denied',
  PNBadRequestCategory: 'invalid-argument',
  PNValidationErrorCategory: 'invalid-argument',
};

/** The SDK's errors carry a status, whose category says what went wrong. */
function toServiceError(error: unknown): ServiceError {
  const { message = 'The messaging service failed.', status } = (error ?? {}) as {
    message?: string;
    status?: { category?: string };
  };
  return new ServiceError(ERROR_CODES[status?.category ?? ''] ?? 'unknown', message);
}

/** The service's limit for messages that are read together with their actions. */
const MAX_HISTORY_PAGE = 25;

/** Reads as many pages as it takes to get `count` messages. Oldest first. */
async function readHistory(
  kit: Pick<PubnubKit, 'fetchMessages'>,
  { channel, start, count }: HistoryRequest,
): Promise<HistoryItem[]> {
  let items: HistoryItem[] = [];
  while (items.length < count) {
    const { channels } = await kit.fetchMessages({
      channels: [channel],
      count: Math.min(MAX_HISTORY_PAGE, count - items.length),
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
