import { ChannelSubscriptions } from '../messaging/ChannelSubscriptions';
import type {
  HistoryItem,
  MessageAction,
  Messaging,
  MessagingClient,
  Occupancy,
  StatusEvent,
  Timetoken,
} from '../messaging/Messaging';
import type { LocalConnection, Stream } from './LocalConnection';
import type {
  MessagingCommand,
  MessagingDelivery,
  MessagingRequests,
  MessagingStreamParams,
} from './messagingProtocol';

/** The local services identify users by their session, so they need no messaging tokens. */
export const localMessaging = (connection: LocalConnection): Messaging => ({
  createClient: () => createClient(connection),
});

function createClient(connection: LocalConnection): MessagingClient {
  /** The last message received on each channel: after a reconnect, delivery resumes from there. */
  const last = new Map<string, Timetoken>();
  const statusListeners = new Set<(event: StatusEvent) => void>();
  let stream: Stream | undefined;
  let wasConnected = false;

  const post = <K extends keyof MessagingRequests, T>(operation: K, request: MessagingRequests[K]) =>
    connection.post<T>(`/messaging/${operation}`, request);

  const report = (category: string) => {
    for (const listener of [...statusListeners]) listener({ category });
  };

  const send = (command: MessagingCommand) => stream?.send(command);

  /** All channels share one stream, which is open while there are any. */
  const openStream = () =>
    connection.openStream('messaging', {
      params: (): MessagingStreamParams => ({ channels: channels.names.map(toSubscription) }),
      onData: (data) => receive(data as MessagingDelivery),
      onConnected: () => {
        report(wasConnected ? 'PNReconnectedCategory' : 'PNConnectedCategory');
        wasConnected = true;
      },
      onDisconnected: () => report('PNNetworkDownCategory'),
      onEnd: () => {
        stream = undefined;
      },
    });

  const channels = new ChannelSubscriptions({
    follow(name) {
      if (stream) send({ subscribe: toSubscription(name) });
      else stream = openStream();
    },
    leave(name) {
      last.delete(name);
      send({ unsubscribe: name });
      if (channels.names.length > 0) return;
      stream?.close();
      stream = undefined;
    },
  });

  const toSubscription = (channel: string) => ({
    channel,
    withPresence: channels.withPresence(channel),
    since: last.get(channel),
  });

  const receive = (delivery: MessagingDelivery) => {
    const name = delivery.kind === 'subscribed' ? delivery.channel : delivery.event.channel;
    if (!channels.has(name)) return;
    const since = last.get(name);
    switch (delivery.kind) {
      case 'subscribed':
        if (since === undefined) last.set(name, delivery.timetoken);
        return channels.connected(name);
      case 'message':
        if (since !== undefined && delivery.event.timetoken <= since) return;
        last.set(name, delivery.event.timetoken);
        return channels.tell(name, (handlers) => handlers.onMessage?.(delivery.event));
      case 'signal':
        return channels.tell(name, (handlers) => handlers.onSignal?.(delivery.event));
      case 'action':
        return channels.tell(name, (handlers) => handlers.onMessageAction?.(delivery.event));
      case 'presence':
        return channels.tell(name, (handlers) => handlers.onPresence?.(delivery.event));
    }
  };

  return {
    publish: (publication) => post('publish', publication),
    signal: (publication) => post('signal', publication),
    addMessageAction: (request) => post<'addAction', MessageAction>('addAction', request),
    removeMessageAction: (request) => post('removeAction', request),
    fetchMessages: (request) => post<'history', HistoryItem[]>('history', request),
    hereNow: (channel) => post<'hereNow', Occupancy>('hereNow', { channel }),

    subscribe: (name, handlers, options) => channels.subscribe(name, handlers, options?.withPresence),
    subscribedChannels: () => channels.names,
    unsubscribe(names) {
      for (const name of names) channels.drop(name);
    },

    setToken: () => undefined,
    watchStatus(onStatus) {
      statusListeners.add(onStatus);
      return () => void statusListeners.delete(onStatus);
    },
    destroy() {
      statusListeners.clear();
      for (const name of channels.names) channels.drop(name);
    },
  };
}
