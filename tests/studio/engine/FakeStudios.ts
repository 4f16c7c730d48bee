import { QueryClient } from '@tanstack/react-query';
import type { StudioActionRequest, StudioActionResult } from '@/data/functions/postStudioAction';
import type { MeRecord } from '@/data/records/MeRecord';
import type { StudioConnectionData } from '@/data/records/StudioConnectionData';
import type { StudioListener } from '@/data/records/StudioListener';
import type { StudioRecord } from '@/data/records/StudioRecord';
import type { ChannelHandlers, MessagingClient, Publication } from '@/platform/messaging/Messaging';
import { systemClock } from '@/studio/engine/Clock';
import { DockedStudio } from '@/studio/engine/DockedStudio';
import { StudioEngine } from '@/studio/engine/StudioEngine';

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

interface StoredStudio extends StudioRecord {
  listeners: Set<string>;
}

/** A backend with studios and channels that does as little as the engine relies on; tests slow it down or break it. */
export class FakeStudios {
  readonly studios = new Map<string, StoredStudio>();
  /** Every action that arrived, "uid action studio". */
  readonly arrived: string[] = [];
  readonly published: string[] = [];
  /** Milliseconds from the backend's answer to its arrival. */
  replyDelay: (request: StudioActionRequest) => number = () => 0;
  refuses: (request: StudioActionRequest) => boolean = () => false;
  private readonly subscribers: { uid: string; channel: string; handlers: ChannelHandlers }[] = [];
  private timetoken = 17_000_000_000_000_000n;

  open(id: string, authorId: string): void {
    const author = { uid: authorId, name: authorId };
    const studio = { id, authorId, author, timeCreated: new Date(), timeBreaked: null, isEnded: false };
    this.studios.set(id, { ...studio, listeners: new Set<string>() } as unknown as StoredStudio);
  }

  end(id: string, nextStudioId?: string): void {
    Object.assign(this.studios.get(id) as StoredStudio, { isEnded: true, nextStudioId });
  }

  device(uid: string) {
    const shown = { isActive: true };
    const watchers = new Set<(isActive: boolean) => void>();
    const engine = new StudioEngine({
      clock: systemClock,
      queryClient: new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } }),
      messaging: this.client(uid),
      getMe: () => ({ uid, name: uid }) as MeRecord,
      makeId: () => 'id',
      isAppActive: () => shown.isActive,
      watchAppState: (onChange) => {
        watchers.add(onChange);
        return () => watchers.delete(onChange);
      },
      postStudioAction: (request) => this.act(uid, request),
      readStudio: async (studioId) => {
        const studio = this.studios.get(studioId);
        if (!studio) throw new Error('No studio found');
        return { ...studio };
      },
      readListeners: async (studioId) =>
        [...(this.studios.get(studioId)?.listeners ?? [])].map(
          (listener) => ({ uid: listener }) as StudioListener,
        ),
      track: () => undefined,
      handleError: () => undefined,
      handleErrorPubnub: () => undefined,
    });
    return {
      engine,
      docked: new DockedStudio(engine),
      setActive(isActive: boolean) {
        shown.isActive = isActive;
        for (const onChange of [...watchers]) onChange(isActive);
      },
    };
  }

  publish(uid: string, { channel, message, customMessageType }: Publication): string {
    this.timetoken += 1n;
    const timetoken = String(this.timetoken);
    this.published.push(`${uid} ${customMessageType} ${channel}`);
    const event = { channel, publisher: uid, timetoken, message, customMessageType };
    // like the real service, which reaches the sender as well, after it has answered
    setTimeout(() => {
      for (const subscriber of [...this.subscribers]) {
        if (subscriber.channel === channel) subscriber.handlers.onMessage?.(event);
      }
    }, 50);
    return timetoken;
  }

  private async act(uid: string, request: StudioActionRequest): Promise<StudioActionResult> {
    const { action, studioId = '' } = request;
    this.arrived.push(`${uid} ${action} ${studioId}`);
    const isRefused = this.refuses(request);
    const studio = this.studios.get(studioId);
    if (!isRefused && studio) this.apply(uid, action, studio);
    const reply = studio && { ...studio, listenerCount: studio.listeners.size, pingState: 'healthy' };
    await wait(this.replyDelay(request));
    if (isRefused || !reply) throw new Error('refused');
    return { studio: reply as StudioConnectionData, agoraToken: 'token', listener: { xpCount: 1 } };
  }

  private apply(uid: string, action: string, studio: StoredStudio) {
    if (action === 'join' && uid !== studio.authorId) studio.listeners.add(uid);
    if (action === 'leave') studio.listeners.delete(uid);
    if (action === 'break') studio.timeBreaked = new Date();
    if (action === 'resume') studio.timeBreaked = null;
    if (action === 'end') studio.isEnded = true;
  }

  private client(uid: string): MessagingClient {
    const mine = () => this.subscribers.filter((subscriber) => subscriber.uid === uid);
    const drop = (gone: (typeof this.subscribers)[number]) => {
      const index = this.subscribers.indexOf(gone);
      if (index >= 0) this.subscribers.splice(index, 1);
    };
    return {
      publish: async (publication) => this.publish(uid, publication),
      fetchMessages: async () => [],
      subscribe: (channel, handlers) => {
        const subscriber = { uid, channel, handlers };
        this.subscribers.push(subscriber);
        setTimeout(() => handlers.onConnected?.(), 10);
        return () => drop(subscriber);
      },
      subscribedChannels: () => [...new Set(mine().map(({ channel }) => channel))],
      unsubscribe: (channels) => {
        for (const subscriber of mine()) if (channels.includes(subscriber.channel)) drop(subscriber);
      },
    } as Partial<MessagingClient> as MessagingClient;
  }
}
