/**
 * When the service took a message: 17 digits, a count of 100 ns since 1970. Always text, since a number would
 * lose the last digits; being equally long, two of them compare as texts.
 */
export type Timetoken = string;

export interface Publication {
  channel: string;
  message: object;
  customMessageType?: string;
}

export interface MessageEvent {
  channel: string;
  /** User id of the sender as the service knows it: a client can't send under another one. */
  publisher: string;
  timetoken: Timetoken;
  message: unknown;
  customMessageType?: string;
  userMetadata?: unknown;
}

/** A signal reaches only who is subscribed now; it isn't kept. */
export interface SignalEvent {
  channel: string;
  publisher?: string;
  timetoken: Timetoken;
  message: unknown;
  customMessageType?: string;
}

/** Something a user attached to a message, such as a like. */
export interface MessageAction {
  type: string;
  value: string;
  /** The user who acted. */
  uuid: string;
  actionTimetoken: Timetoken;
  messageTimetoken: Timetoken;
}

export interface MessageActionEvent {
  channel: string;
  event: 'added' | 'removed';
  data: MessageAction;
}

export interface PresenceEvent {
  channel: string;
  action: 'join' | 'leave' | 'timeout' | 'state-change' | 'interval';
  /** The user whom the event is about; absent for "interval". */
  uuid?: string;
  occupancy: number;
}

export interface HistoryItem {
  uuid: string;
  timetoken: Timetoken;
  message: unknown;
  /** -1 for an ordinary message. */
  messageType: number;
  customMessageType?: string;
  actions: MessageAction[];
}

export interface HistoryRequest {
  channel: string;
  /** Only messages published before it; the newest ones when absent. */
  start?: Timetoken;
  count: number;
}

export interface Occupancy {
  occupancy: number;
  occupants: string[];
}

export interface StatusEvent {
  /** "PNConnectedCategory", "PNReconnectedCategory", "PNNetworkDownCategory" or another one of the service. */
  category: string;
}

export interface ChannelHandlers {
  /** Called once: whatever is published on the channel from now on arrives. History read earlier may lack some. */
  onConnected?(): void;
  onMessage?(event: MessageEvent): void;
  onSignal?(event: SignalEvent): void;
  onMessageAction?(event: MessageActionEvent): void;
  onPresence?(event: PresenceEvent): void;
}

/** One signed-in user's client, shared by every chat and studio of the app. Failures are `ServiceError`s. */
export interface MessagingClient {
  /** The sender's own message comes back to it as well, mostly later than this answers. */
  publish(publication: Publication): Promise<Timetoken>;
  signal(publication: Publication): Promise<Timetoken>;
  addMessageAction(request: {
    channel: string;
    messageTimetoken: Timetoken;
    action: Pick<MessageAction, 'type' | 'value'>;
  }): Promise<MessageAction>;
  removeMessageAction(request: {
    channel: string;
    messageTimetoken: Timetoken;
    actionTimetoken: Timetoken;
  }): Promise<void>;
  /** Oldest first, with their actions; empty for a channel without history. */
  fetchMessages(request: HistoryRequest): Promise<HistoryItem[]>;
  hereNow(channel: string): Promise<Occupancy>;

  /**
   * Gives the way to stop. A channel stays subscribed until its last subscriber has stopped. After a lost
   * connection, messages published meanwhile follow late and in order.
   */
  subscribe(channel: string, handlers: ChannelHandlers, options?: { withPresence?: boolean }): () => void;
  subscribedChannels(): string[];
  /** Ends every subscription of these channels; their own stops then do nothing. */
  unsubscribe(channels: readonly string[]): void;

  /** Access token for channels that need one. */
  setToken(token: string): void;
  watchStatus(onStatus: (event: StatusEvent) => void): () => void;
  /** Ends all subscriptions, leaves every presence list and closes the connection for good. */
  destroy(): void;
}

/** The publish and subscribe service. */
export interface Messaging {
  createClient(userId: string): MessagingClient;
}
