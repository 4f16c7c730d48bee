import type { ChannelSubscription, MessagingDelivery } from '@/platform/local/messagingProtocol';
import type {
  HistoryItem,
  HistoryRequest,
  MessageAction,
  Occupancy,
  PresenceEvent,
  Publication,
  Timetoken,
} from '@/platform/messaging/Messaging';
import { ServiceError } from '@/platform/ServiceError';
import type { Clock } from '../Clock';
import type { DocumentStore } from '../database/DocumentStore';
import { mayFollow } from './channelRules';

/** Delays deliveries, so that senders get the reply to their request before their own message. */
const DELIVERY_MS = 20;
/** How long a subscriber has to reconnect before others are told that they have gone. */
const ABSENCE_MS = 3000;
/** How often one person can act on a message. The app lets them do so once with each emoji. */
const MOST_ACTIONS = 100;
const ORDINARY = -1;

export interface StoredMessage {
  uuid: string;
  message: unknown;
  customMessageType?: string;
  actions: MessageAction[];
}

export interface Subscriber {
  uid: string;
  deliver(delivery: MessagingDelivery): void;
}

const messagesOf = (channel: string) => `channels/${channel}/messages`;

/**
 * The channels of the messaging service, with their subscribers and messages. People who lose access stay
 * subscribed, but receive nothing until they regain it.
 */
export class Channels {
  private readonly subscribers = new Map<string, Map<Subscriber, { withPresence: boolean }>>();
  private readonly absences = new Map<string, ReturnType<typeof setTimeout>>();
  private readonly nextTimetoken: () => Timetoken;

  constructor(
    private readonly store: DocumentStore,
    clock: Clock,
  ) {
    this.nextTimetoken = makeTimetokens(clock);
  }

  publish(uuid: string, { channel, message, customMessageType }: Publication): Timetoken {
    const timetoken = this.nextTimetoken();
    const stored: StoredMessage = {
      uuid,
      message,
      ...(customMessageType && { customMessageType }),
      actions: [],
    };
    this.store.set(`${messagesOf(channel)}/${timetoken}`, { ...stored });
    this.deliver(channel, {
      kind: 'message',
      event: { channel, publisher: uuid, timetoken, message, customMessageType },
    });
    return timetoken;
  }

  signal(publisher: string, { channel, message, customMessageType }: Publication): Timetoken {
    const timetoken = this.nextTimetoken();
    this.deliver(channel, {
      kind: 'signal',
      event: { channel, publisher, timetoken, message, customMessageType },
    });
    return timetoken;
  }

  addAction(
    uuid: string,
    channel: string,
    messageTimetoken: Timetoken,
    { type, value }: Pick<MessageAction, 'type' | 'value'>,
  ): MessageAction {
    const { path, actions } = this.read(channel, messageTimetoken);
    const known = actions.find(
      (action) => action.uuid === uuid && action.type === type && action.value === value,
    );
    if (known) return known;
    if (actions.filter((action) => action.uuid === uuid).length >= MOST_ACTIONS) {
      throw new ServiceError('invalid-argument', 'Too many actions on one message.');
    }
    const data: MessageAction = {
      type,
      value,
      uuid,
      messageTimetoken,
      actionTimetoken: this.nextTimetoken(),
    };
    this.store.update(path, { actions: [...actions, data] });
    this.deliver(channel, { kind: 'action', event: { channel, event: 'added', data } });
    return data;
  }

  removeAction(uuid: string, channel: string, messageTimetoken: Timetoken, actionTimetoken: Timetoken): void {
    const { path, actions } = this.read(channel, messageTimetoken);
    const data = actions.find((action) => action.actionTimetoken === actionTimetoken);
    if (!data) return;
    if (data.uuid !== uuid) throw new ServiceError('permission-denied', 'Only who acted can take it back.');
    this.store.update(path, { actions: actions.filter((action) => action !== data) });
    this.deliver(channel, { kind: 'action', event: { channel, event: 'removed', data } });
  }

  history({ channel, start, count }: HistoryRequest): HistoryItem[] {
    return this.messages(channel)
      .filter(({ timetoken }) => start === undefined || timetoken < start)
      .slice(-count)
      .map((item) => ({ ...item, messageType: ORDINARY }));
  }

  hereNow(channel: string): Occupancy {
    const occupants = this.occupants(channel);
    return { occupancy: occupants.length, occupants };
  }

  subscribe(subscriber: Subscriber, { channel, withPresence, since }: ChannelSubscription): void {
    if (!mayFollow(this.store, channel, subscriber.uid)) return;
    const wasHere = this.occupants(channel).includes(subscriber.uid);
    const all = this.subscribers.get(channel) ?? new Map<Subscriber, { withPresence: boolean }>();
    const isKnown = all.has(subscriber);
    all.set(subscriber, { withPresence });
    this.subscribers.set(channel, all);
    subscriber.deliver({ kind: 'subscribed', channel, timetoken: since ?? this.nextTimetoken() });
    if (since !== undefined && !isKnown) this.catchUp(subscriber, channel, since);
    const absence = this.absences.get(`${channel} ${subscriber.uid}`);
    clearTimeout(absence);
    this.absences.delete(`${channel} ${subscriber.uid}`);
    if (!wasHere && !absence) this.tellPresence(channel, 'join', subscriber.uid);
  }

  unsubscribe(subscriber: Subscriber, channel: string): void {
    if (this.remove(subscriber, channel)) this.tellPresence(channel, 'leave', subscriber.uid);
  }

  /** Called when a connection closes. Others are only told if the subscriber doesn't soon reconnect. */
  lose(subscriber: Subscriber): void {
    for (const channel of [...this.subscribers.keys()]) {
      if (!this.remove(subscriber, channel)) continue;
      const key = `${channel} ${subscriber.uid}`;
      const timer = setTimeout(() => {
        this.absences.delete(key);
        this.tellPresence(channel, 'timeout', subscriber.uid);
      }, ABSENCE_MS);
      timer.unref();
      this.absences.set(key, timer);
    }
  }

  /** Returns true if the user has no other subscription to the channel left. */
  private remove(subscriber: Subscriber, channel: string): boolean {
    const all = this.subscribers.get(channel);
    if (!all?.delete(subscriber)) return false;
    if (all.size === 0) this.subscribers.delete(channel);
    return !this.occupants(channel).includes(subscriber.uid);
  }

  private occupants(channel: string): string[] {
    const uids = new Set([...(this.subscribers.get(channel)?.keys() ?? [])].map(({ uid }) => uid));
    return [...uids].filter((uid) => mayFollow(this.store, channel, uid));
  }

  private catchUp(subscriber: Subscriber, channel: string, since: Timetoken) {
    for (const { timetoken, uuid, message, customMessageType } of this.messages(channel)) {
      if (timetoken <= since) continue;
      const event = { channel, publisher: uuid, timetoken, message, customMessageType };
      subscriber.deliver({ kind: 'message', event });
    }
  }

  private tellPresence(channel: string, action: PresenceEvent['action'], uuid: string) {
    const occupants = this.occupants(channel);
    const event = { channel, action, uuid, occupancy: occupants.length };
    for (const [subscriber, { withPresence }] of this.subscribers.get(channel) ?? []) {
      if (withPresence && occupants.includes(subscriber.uid)) subscriber.deliver({ kind: 'presence', event });
    }
  }

  private deliver(
    channel: string,
    delivery: Exclude<MessagingDelivery, { kind: 'subscribed' | 'presence' }>,
  ) {
    // Senders always receive their own messages, even the one that tells them that they were removed.
    const sender = delivery.kind === 'action' ? delivery.event.data.uuid : delivery.event.publisher;
    setTimeout(() => {
      const occupants = this.occupants(channel);
      for (const subscriber of this.subscribers.get(channel)?.keys() ?? []) {
        if (subscriber.uid === sender || occupants.includes(subscriber.uid)) subscriber.deliver(delivery);
      }
    }, DELIVERY_MS).unref();
  }

  private messages(channel: string): (StoredMessage & { timetoken: Timetoken })[] {
    return this.store
      .all<StoredMessage>(messagesOf(channel))
      .map(({ id, data }) => ({ ...data, timetoken: id }))
      .sort((a, b) => (a.timetoken < b.timetoken ? -1 : 1));
  }

  private read(channel: string, timetoken: Timetoken): { path: string; actions: MessageAction[] } {
    const path = `${messagesOf(channel)}/${timetoken}`;
    const message = this.store.get<StoredMessage>(path);
    if (!message) throw new ServiceError('not-found', 'No such message.');
    return { path, actions: message.actions };
  }
}

/** Timetokens have 17 digits. Each is later than the one before, even within the same millisecond. */
function makeTimetokens(clock: Clock): () => Timetoken {
  let last = 0n;
  return () => {
    const now = BigInt(clock.now()) * 10_000n;
    last = now > last ? now : last + 1n;
    return String(last);
  };
}
