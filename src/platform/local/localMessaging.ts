import type {
  ChannelHandlers,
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

interface Channel {
  subscribers: Set<ChannelHandlers>;
  withPresence: boolean;
  isConnected: boolean;
  /** The last message that arrived. */
  last?: Timetoken;
}

/** The local services know who sends and who listens by the device's session, so tokens open nothing here. */
export const localMessaging = (connection: LocalConnection): Messaging => ({
  createClient: () => createClient(connection),
});

function createClient(connection: LocalConnection): MessagingClient {
  const channels = new Map<string, Channel>();
  const statusListeners = new Set<(event: StatusEvent) => void>();
  let stream: Stream | undefined;
  let wasConnected = false;

  const post = <K extends keyof MessagingRequests, T>(operation: K, request: MessagingRequests[K]) =>
    connection.post<T>(`/messaging/${operation}`, request);

  const report = (category: string) => {
    for (const listener of [...statusListeners]) listener({ category });
  };

  const tell = (name: string, call: (handlers: ChannelHandlers) => void) => {
    for (const handlers of [...(channels.get(name)?.subscribers ?? [])]) call(handlers);
  };

  const receive = (delivery: MessagingDelivery) => {
    const name = delivery.kind === 'subscribed' ? delivery.channel : delivery.event.channel;
    const channel = channels.get(name);
    if (!channel) return;
    switch (delivery.kind) {
      case 'subscribed':
        channel.last ??= delivery.timetoken;
        if (channel.isConnected) return;
        channel.isConnected = true;
        return tell(name, (handlers) => handlers.onConnected?.());
      case 'message':
        if (channel.last !== undefined && delivery.event.timetoken <= channel.last) return;
        channel.last = delivery.event.timetoken;
        return tell(name, (handlers) => handlers.onMessage?.(delivery.event));
      case 'signal':
        return tell(name, (handlers) => handlers.onSignal?.(delivery.event));
      case 'action':
        return tell(name, (handlers) => handlers.onMessageAction?.(delivery.event));
      case 'presence':
        return tell(name, (handlers) => handlers.onPresence?.(delivery.event));
    }
  };

  const params = (): MessagingStreamParams => ({
    channels: [...channels].map(([channel, { withPresence, last }]) => ({
      channel,
      withPresence,
      since: last,
    })),
  });

  const send = (command: MessagingCommand) => stream?.send(command);

  /** One stream for all channels, open while there are any. */
  const follow = (name: string, channel: Channel) => {
    if (stream) return send({ subscribe: { channel: name, withPresence: channel.withPresence } });
    stream = connection.openStream('messaging', {
      params,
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
  };

  const drop = (name: string) => {
    if (!channels.delete(name)) return;
    send({ unsubscribe: name });
    if (channels.size > 0) return;
    stream?.close();
    stream = undefined;
  };

  return {
    publish: (publication) => post('publish', publication),
    signal: (publication) => post('signal', publication),
    addMessageAction: (request) => post<'addAction', MessageAction>('addAction', request),
    removeMessageAction: (request) => post('removeAction', request),
    fetchMessages: (request) => post<'history', HistoryItem[]>('history', request),
    hereNow: (channel) => post<'hereNow', Occupancy>('hereNow', { channel }),

    subscribe(name, handlers, { withPresence = false } = {}) {
      const known = channels.get(name);
      const channel = known ?? { subscribers: new Set(), withPresence, isConnected: false };
      channel.subscribers.add(handlers);
      if (!known) {
        channels.set(name, channel);
        follow(name, channel);
      } else {
        if (withPresence && !known.withPresence) {
          known.withPresence = true;
          send({ subscribe: { channel: name, withPresence, since: known.last } });
        }
        if (known.isConnected)
          queueMicrotask(() => known.subscribers.has(handlers) && handlers.onConnected?.());
      }
      return () => {
        channel.subscribers.delete(handlers);
        if (channel.subscribers.size === 0 && channels.get(name) === channel) drop(name);
      };
    },
    subscribedChannels: () => [...channels.keys()],
    unsubscribe(names) {
      for (const name of names) drop(name);
    },

    setToken: () => undefined,
    watchStatus(onStatus) {
      statusListeners.add(onStatus);
      return () => void statusListeners.delete(onStatus);
    },
    destroy() {
      statusListeners.clear();
      for (const name of [...channels.keys()]) drop(name);
    },
  };
}
