import type { ChannelHandlers } from './Messaging';

interface Channel {
  subscribers: Set<ChannelHandlers>;
  withPresence: boolean;
  isConnected: boolean;
}

interface Service {
  /** Called for a new channel, and again when its first subscriber with presence arrives. */
  follow(channel: string, withPresence: boolean): void;
  leave(channel: string): void;
}

/** Reference-counted subscriptions: a channel is left when its last subscriber unsubscribes. */
export class ChannelSubscriptions {
  private readonly channels = new Map<string, Channel>();

  constructor(private readonly service: Service) {}

  get names(): string[] {
    return [...this.channels.keys()];
  }

  has(name: string): boolean {
    return this.channels.has(name);
  }

  withPresence(name: string): boolean {
    return this.channels.get(name)?.withPresence ?? false;
  }

  subscribe(name: string, handlers: ChannelHandlers, withPresence = false): () => void {
    const known = this.channels.get(name);
    const channel = known ?? { subscribers: new Set(), withPresence, isConnected: false };
    channel.subscribers.add(handlers);
    if (!known) this.channels.set(name, channel);
    if (!known || (withPresence && !known.withPresence)) {
      channel.withPresence = withPresence;
      this.service.follow(name, withPresence);
    }
    if (channel.isConnected) {
      queueMicrotask(() => channel.subscribers.has(handlers) && handlers.onConnected?.());
    }
    return () => {
      channel.subscribers.delete(handlers);
      if (channel.subscribers.size === 0 && this.channels.get(name) === channel) this.drop(name);
    };
  }

  /** Ends all subscriptions of a channel. */
  drop(name: string): void {
    if (this.channels.delete(name)) this.service.leave(name);
  }

  connected(name: string): void {
    const channel = this.channels.get(name);
    if (!channel || channel.isConnected) return;
    channel.isConnected = true;
    this.tell(name, (handlers) => handlers.onConnected?.());
  }

  tell(name: string, call: (handlers: ChannelHandlers) => void): void {
    for (const handlers of [...(this.channels.get(name)?.subscribers ?? [])]) call(handlers);
  }
}
