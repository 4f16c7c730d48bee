import { ChannelSubscriptions } from '../messaging/ChannelSubscriptions';
import type { MessagingClient, PresenceEvent, Publication, StatusEvent } from '../messaging/Messaging';
import type { PubnubKit } from './PubnubKit';
import { readHistory } from './readHistory';
import { toServiceError } from './toServiceError';

const RETRY_MS = 3000;

/** The kit arrives late; what is asked of it meanwhile is done in order once it is there. */
export function createPubnubClient(loading: Promise<PubnubKit>): MessagingClient {
  const statusListeners = new Set<(event: StatusEvent) => void>();

  const ask = async <T>(call: (kit: PubnubKit) => Promise<T>): Promise<T> => {
    try {
      return await call(await loading);
    } catch (error) {
      throw toServiceError(error);
    }
  };
  const tell = (call: (kit: PubnubKit) => void) =>
    void loading.then(call).catch((error) => console.error('Messaging:', error));

  const channels = new ChannelSubscriptions({
    follow: (channel, withPresence) => tell((kit) => kit.subscribe({ channels: [channel], withPresence })),
    leave: (channel) => tell((kit) => kit.unsubscribe({ channels: [channel] })),
  });

  const resume = () =>
    tell((kit) => {
      if (channels.names.length > 0) kit.reconnect();
    });

  tell((kit) =>
    kit.addListener({
      status(event) {
        if (event.category === 'PNConnectedCategory') {
          const { affectedChannels = [] } = event as { affectedChannels?: string[] };
          for (const channel of affectedChannels) channels.connected(channel);
        }
        // the kit comes back by itself from a lost network only
        if (event.category === 'PNServerErrorCategory') setTimeout(resume, RETRY_MS);
        for (const listener of [...statusListeners]) listener({ category: event.category });
      },
      message: ({ channel, publisher = '', timetoken, message, customMessageType, userMetadata }) =>
        channels.tell(channel, (handlers) =>
          handlers.onMessage?.({
            channel,
            publisher,
            timetoken,
            message,
            customMessageType,
            userMetadata,
          }),
        ),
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
      tell((kit) => kit.setToken(token));
      // a channel refused for want of the token has stopped them all
      resume();
    },
    watchStatus(onStatus) {
      statusListeners.add(onStatus);
      return () => void statusListeners.delete(onStatus);
    },
    destroy() {
      statusListeners.clear();
      this.unsubscribe(channels.names);
      tell((kit) => kit.destroy());
    },
  };
}
