import type {
  HistoryRequest,
  MessageAction,
  MessageActionEvent,
  MessageEvent,
  PresenceEvent,
  Publication,
  SignalEvent,
  Timetoken,
} from '../messaging/Messaging';

/** Request bodies of `/messaging/{operation}`. */
export interface MessagingRequests {
  publish: Publication;
  signal: Publication;
  addAction: { channel: string; messageTimetoken: Timetoken; action: Pick<MessageAction, 'type' | 'value'> };
  removeAction: { channel: string; messageTimetoken: Timetoken; actionTimetoken: Timetoken };
  history: HistoryRequest;
  hereNow: { channel: string };
}

export interface ChannelSubscription {
  channel: string;
  withPresence: boolean;
  /** The last message received: delivery resumes after it. */
  since?: Timetoken;
}

/** Parameters of the stream "messaging". */
export type MessagingStreamParams = { channels: ChannelSubscription[] };

export type MessagingCommand = { subscribe: ChannelSubscription } | { unsubscribe: string };

export type MessagingDelivery =
  | { kind: 'subscribed'; channel: string; timetoken: Timetoken }
  | { kind: 'message'; event: MessageEvent }
  | { kind: 'signal'; event: SignalEvent }
  | { kind: 'action'; event: MessageActionEvent }
  | { kind: 'presence'; event: PresenceEvent };
