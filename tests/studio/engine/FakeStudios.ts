import { QueryClient } from '@tanstack/react-query';
import { DEFAULT_AGORA_ENGINE_SETTINGS } from '@/app/base/flags/AgoraEngineSettings';
import type { StudioConnectionData } from '@/data/studios/contract/StudioConnectionData';
import type { StudioListener } from '@/data/studios/contract/StudioListener';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { studioFromFirestore } from '@/data/studios/contract/studioFromFirestore';
import type { StudioActionRequest, StudioActionResult } from '@/data/studios/postStudioAction';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import type {
  ChannelHandlers,
  MessageEvent,
  MessagingClient,
  Publication,
} from '@/platform/messaging/Messaging';
import type { Voice } from '@/platform/voice/Voice';
import { systemClock } from '@/studio/engine/Clock';
import { DockedStudio } from '@/studio/engine/DockedStudio';
import { StudioEngine } from '@/studio/engine/StudioEngine';

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const silentVoice: Voice = {
  lease: () => ({
    configure: async () => undefined,
    join: async () => undefined,
    muteLocalAudio: () => undefined,
    watch: () => () => undefined,
    release: () => undefined,
  }),
  requestMicrophone: async () => true,
};

interface Subscriber {
  uid: string;
  channel: string;
  handlers: ChannelHandlers;
  isConnected: boolean;
  /** When the last message reaches it. */
  next: number;
}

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
  /** Milliseconds from a publication to each subscriber; the order on a channel stays. */
  deliveryDelay: () => number = () => 50;
  /** Milliseconds that a message takes to the backend. */
  publishDelay: (publication: Publication) => number = () => 0;
  refuses: (request: StudioActionRequest) => boolean = () => false;
  private readonly subscribers: Subscriber[] = [];
  private readonly history: MessageEvent[] = [];
  private timetoken = 17_000_000_000_000_000n;

  open(id: string, authorId: string): void {
    const author = { uid: authorId, name: authorId };
    const studio = { id, authorId, author, timeCreated: new Date(), timeBreaked: null, isEnded: false };
    this.studios.set(id, { ...studio, listeners: new Set<string>() } as unknown as StoredStudio);
  }

  end(id: string, nextStudioId?: string): void {
    Object.assign(this.studios.get(id) as StoredStudio, { isEnded: true, nextStudioId });
  }

  /** Texts published on a channel, oldest first. */
  said(channel: string): string[] {
    return this.history
      .filter((event) => event.channel === channel && event.customMessageType === 'MESSAGE_STUDIO')
      .map(({ message }) => (message as { body: string }).body);
  }

  device(uid: string) {
    const shown = { isActive: true };
    const watchers = new Set<(isActive: boolean) => void>();
    const engine = new StudioEngine({
      clock: systemClock,
      queryClient: new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } }),
      messaging: this.client(uid),
      voice: silentVoice,
      getVoiceSettings: () => DEFAULT_AGORA_ENGINE_SETTINGS,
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
        return { ...studioFromFirestore({ ...studio }, studioId), author: studio.author };
      },
      readListeners: async (studioId, limit) => {
        const uids = [...(this.studios.get(studioId)?.listeners ?? [])].reverse().slice(0, limit);
        await wait(this.deliveryDelay());
        return uids.map((listener) => ({ uid: listener }) as StudioListener);
      },
      track: () => undefined,
      handleError: () => undefined,
      handleErrorPubnub: () => undefined,
    });
    return {
      uid,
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
    this.history.push(event);
    // like the real service, which reaches the sender as well, after it has answered
    for (const subscriber of this.subscribers.filter(
      (other) => other.channel === channel && other.isConnected,
    )) {
      subscriber.next = Math.max(subscriber.next, Date.now() + this.deliveryDelay());
      setTimeout(() => {
        if (this.subscribers.includes(subscriber)) subscriber.handlers.onMessage?.(event);
      }, subscriber.next - Date.now());
    }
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
    const drop = (gone: Subscriber) => {
      const index = this.subscribers.indexOf(gone);
      if (index >= 0) this.subscribers.splice(index, 1);
    };
    return {
      publish: async (publication) => {
        await wait(this.publishDelay(publication));
        return this.publish(uid, publication);
      },
      fetchMessages: async ({ channel, start, count }) => {
        const items = this.history
          .filter((event) => event.channel === channel && (start === undefined || event.timetoken < start))
          .slice(-count)
          .map(({ publisher, timetoken, message }) => ({
            uuid: publisher,
            timetoken,
            message,
            messageType: -1,
            actions: [],
          }));
        await wait(this.deliveryDelay());
        return items;
      },
      subscribe: (channel, handlers) => {
        const subscriber: Subscriber = { uid, channel, handlers, isConnected: false, next: 0 };
        this.subscribers.push(subscriber);
        setTimeout(() => {
          if (!this.subscribers.includes(subscriber)) return;
          subscriber.isConnected = true;
          handlers.onConnected?.();
        }, this.deliveryDelay());
        return () => drop(subscriber);
      },
      subscribedChannels: () => [...new Set(mine().map(({ channel }) => channel))],
      unsubscribe: (channels) => {
        for (const subscriber of mine()) if (channels.includes(subscriber.channel)) drop(subscriber);
      },
    } as Partial<MessagingClient> as MessagingClient;
  }
}
