/**
 * When the service received a message: 17 digits that count units of 100 ns since 1970. A number would lose
 * the last digits, and strings of equal length still sort correctly.
 */
export type Timetoken = string;

export interface Publication {
  channel: string;
  message: object;
  customMessageType?: string;
}

export interface MessageEvent {
  channel: string;
  /** The sender's user id. The service verifies it, so no client can send as somebody else. */
  publisher: string;
  timetoken: Timetoken;
  message: unknown;
  customMessageType?: string;
  userMetadata?: unknown;
}

/** Signals only reach current subscribers and aren't stored. */
export interface SignalEvent {
  channel: string;
  publisher?: string;
  timetoken: Timetoken;
  message: unknown;
  customMessageType?: string;
}

/** Something that a user attached to a message, such as a like. */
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
  /** The user concerned; absent for "interval". */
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
  /** Only messages before this one; if absent, the newest ones. */
  start?: Timetoken;
  count: number;
}

export interface Occupancy {
  occupancy: number;
  occupants: string[];
}

export interface StatusEvent {
  /** For example "PNConnectedCategory", "PNReconnectedCategory" or "PNNetworkDownCategory". */
  category: string;
  /** The refused ones after "PNAccessDeniedCategory"; absent if the token isn't valid for any channel. */
  channels?: readonly string[];
}

export interface ChannelHandlers {
  /** Called once. All messages published from now on will arrive, but history read earlier may lack some. */
  onConnected?(): void;
  onMessage?(event: MessageEvent): void;
  onSignal?(event: SignalEvent): void;
  onMessageAction?(event: MessageActionEvent): void;
  onPresence?(event: PresenceEvent): void;
}

/** The client of one signed-in user, shared by all chats and studios. Failures are `ServiceError`s. */
export interface MessagingClient {
  /** Senders receive their own message as well, usually after this has resolved. */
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
  /** Oldest first, including their actions; empty for a channel without history. */
  fetchMessages(request: HistoryRequest): Promise<HistoryItem[]>;
  hereNow(channel: string): Promise<Occupancy>;

  /**
   * Returns a function that unsubscribes. A channel is left when its last subscriber unsubscribes. Messages
   * missed during a lost connection arrive afterwards, in order.
   */
  subscribe(channel: string, handlers: ChannelHandlers, options?: { withPresence?: boolean }): () => void;
  subscribedChannels(): string[];
  /** Ends every subscription of these channels; unsubscribing them again has no effect. */
  unsubscribe(channels: readonly string[]): void;

  /** Access token for channels that need one. */
  setToken(token: string): void;
  watchStatus(onStatus: (event: StatusEvent) => void): () => void;
  /** Ends all subscriptions, leaves every presence list and closes the connection for good. */
  destroy(): void;
}

export interface Messaging {
  createClient(userId: string): MessagingClient;
}
