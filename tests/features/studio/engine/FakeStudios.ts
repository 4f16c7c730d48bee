/*
 * Simulates the studio backend, the messaging service and the voice service in memory, so that
 * real engines can talk to one another in tests. An engine made by device sends its requests
 * through act, which changes the stored studios, and its messages through publish, which records
 * them and schedules their delivery. The devices of one FakeStudios share its studios, message
 * history and subscriber list. Waits and deliveries run on the given clock, and the delay and
 * failure fields are read anew at each use, so a test may swap them midway.
 */
import { QueryClient } from '@tanstack/react-query';
import { DEFAULT_AGORA_ENGINE_SETTINGS } from '@/base/flags/AgoraEngineSettings';
import type { StudioConnectionData } from '@/data/studios/contract/StudioConnectionData';
import type { StudioListener } from '@/data/studios/contract/StudioListener';
import { type StudioRecord, studioFromFirestore } from '@/data/studios/contract/StudioRecord';
import type { StudioActionRequest, StudioActionResult } from '@/data/studios/studioActions';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { type Clock, sleep, systemClock } from '@/features/studio/engine/Clock';
import { DockedStudio } from '@/features/studio/engine/DockedStudio';
import { PlayedStudio } from '@/features/studio/engine/PlayedStudio';
import { StudioEngine } from '@/features/studio/engine/StudioEngine';
import type {
  ChannelHandlers,
  MessageEvent,
  MessagingClient,
  Publication,
} from '@/platform/messaging/Messaging';
import { ServiceError } from '@/platform/ServiceError';
import type { Voice, VoiceHandlers } from '@/platform/voice/Voice';

/** Time after which a device gives up waiting for an answer. */
const TIMEOUT = 1000;

interface FakeVoice {
  voice: Voice;
  /** Whether this device's microphone can be heard by others. */
  isHeard(): boolean;
  voiceToken(): string;
  tokenExpires(): void;
  /** The same user joins on another device. */
  replace(): void;
  /** Reports the level of the device's own microphone. */
  hear(volume: number): void;
}

function fakeVoice(): FakeVoice {
  // State of the most recent lease. Each lease gets its own object, so releasing an old lease
  // after a new one was taken can't silence the new one. The token and the handlers, by contrast,
  // are shared by all leases.
  let latest = { isPlayer: false, isJoined: false, isMuted: true };
  let heldToken = '';
  let handlers: VoiceHandlers = {};
  return {
    voiceToken: () => heldToken,
    tokenExpires: () => handlers.onTokenExpiring?.(),
    replace: () => handlers.onConnectionState?.('replaced'),
    hear: (volume) => handlers.onVolume?.([volume]),
    isHeard: () => latest.isPlayer && latest.isJoined && !latest.isMuted,
    voice: {
      lease() {
        const state = { isPlayer: false, isJoined: false, isMuted: true };
        latest = state;
        return {
          configure: async ({ role }) => void Object.assign(state, { isPlayer: role === 'broadcaster' }),
          async join({ isMuted, token }) {
            heldToken = token;
            Object.assign(state, { isJoined: true, isMuted });
          },
          renewToken: (token) => {
            heldToken = token;
          },
          muteLocalAudio: (isMuted) => void Object.assign(state, { isMuted }),
          muteRemoteAudio: () => undefined,
          recordMicrophone: () => ({
            finish: async () => new Uint8Array(),
            discard: () => undefined,
          }),
          watch(given) {
            handlers = given;
            return () => undefined;
          },
          release: () => void Object.assign(state, { isJoined: false }),
        };
      },
      requestMicrophone: async () => true,
    },
  };
}

interface Subscriber {
  uid: string;
  channel: string;
  handlers: ChannelHandlers;
  isConnected: boolean;
  /** When the last message reaches the subscriber. */
  next: number;
}

interface StoredStudio extends StudioRecord {
  listeners: Set<string>;
}

/** A backend that does only what the engine relies on. Tests can slow it down or break it. */
export class FakeStudios {
  readonly studios = new Map<string, StoredStudio>();
  /** Every request that has arrived, as "uid action studio". */
  readonly arrived: string[] = [];
  readonly published: string[] = [];
  /** Milliseconds from the backend's answer to its arrival. */
  replyDelay: (request: StudioActionRequest) => number = () => 0;
  /** Milliseconds from a publication to each subscriber. The order on a channel is kept. */
  deliveryDelay: () => number = () => 50;
  /** Milliseconds that a message takes to reach the backend. */
  publishDelay: (publication: Publication) => number = () => 0;
  /** Milliseconds until a user's record has loaded. */
  userDelay: () => number = () => 0;
  /**
   * Unlike denies, this fails with a plain Error rather than a ServiceError. Either way the studio
   * stays unchanged.
   */
  refuses: (request: StudioActionRequest) => boolean = () => false;
  /** The words in which a request is refused for good. */
  denies: (request: StudioActionRequest) => string = () => '';
  /** Whether a call never arrives, or its answer never returns. */
  loses: (leg: 'call' | 'answer') => boolean = () => false;
  /** How many times each publication reaches a subscriber, in any order if `isOrdered` is off. */
  copies: () => number = () => 1;
  isOrdered = true;
  /** The token for the sound. */
  token = 'token';
  private readonly subscribers: Subscriber[] = [];
  private readonly history: MessageEvent[] = [];
  /**
   * A bigint, since the value exceeds what a number holds exactly. All tokens must keep the same
   * number of digits, because fetchMessages compares them as strings.
   */
  private timetoken = 17_000_000_000_000_000n;
  private readonly wait: (ms: number) => Promise<void>;

  constructor(private readonly clock: Clock = systemClock) {
    this.wait = (ms) => sleep(clock, ms);
  }

  /**
   * Stores a running studio and replaces any that has the same id. The returned object is the
   * stored one, so changes to it reach the backend at once.
   */
  open(id: string, authorId: string): StoredStudio {
    const author = { uid: authorId, name: authorId };
    const state = {
      timeCreated: this.now(),
      timeBreaked: null,
      isEnded: false,
      listeners: new Set<string>(),
    };
    const studio = { id, authorId, author, ...state } as unknown as StoredStudio;
    this.studios.set(id, studio);
    return studio;
  }

  /**
   * Ends a studio without publishing anything, so devices learn of it from a reply or by reading
   * the studio. The studio must exist, or Object.assign throws.
   */
  end(id: string, nextStudioId?: string): void {
    Object.assign(this.studios.get(id) as StoredStudio, { isEnded: true, nextStudioId });
  }

  /** Texts published on a channel, oldest first. */
  said(channel: string): string[] {
    return this.history
      .filter((event) => event.channel === channel && event.customMessageType === 'MESSAGE_STUDIO')
      .map(({ message }) => (message as { body: string }).body);
  }

  /**
   * Shared by all devices, so that no two of them make the same id.
   */
  private ids = 0;

  device(uid: string, me: Partial<MeRecord> = {}) {
    const { voice, ...sound } = fakeVoice();
    const shown = { isActive: true };
    const watchers = new Set<(isActive: boolean) => void>();
    const engine = new StudioEngine({
      clock: this.clock,
      queryClient: new QueryClient(),
      messaging: this.client(uid),
      voice,
      getVoiceSettings: () => DEFAULT_AGORA_ENGINE_SETTINGS,
      getMe: () => ({ uid, name: uid, ...me }) as MeRecord,
      makeId: () => String(this.ids++),
      isAppActive: () => shown.isActive,
      watchAppState: (onChange) => {
        watchers.add(onChange);
        return () => watchers.delete(onChange);
      },
      postStudioAction: (request) => this.act(uid, request),
      findUnansweredStudio: async () => {
        await this.lose('call');
        // Looks for the id that the create action uses, so studios that a test opens under other
        // ids are not found.
        return [...this.studios.values()].find(({ id, isEnded }) => id === 'new' && !isEnded)?.id;
      },
      readStudio: async (studioId) => {
        await this.lose('call');
        const studio = this.studios.get(studioId);
        // The copy keeps the top-level fields as they are now, since later actions change the
        // stored record in place. An unknown studio is passed on as undefined.
        return studioFromFirestore(studio && { ...studio }, studioId);
      },
      readListeners: async (studioId, limit) => {
        await this.lose('call');
        // Latest arrivals first: with a, b and c in the set and a limit of 2 this gives c and b.
        // It is taken before the wait, so the list may be out of date when it arrives.
        const uids = [...(this.studios.get(studioId)?.listeners ?? [])].reverse().slice(0, limit);
        await this.wait(this.deliveryDelay());
        return uids.map((listener) => ({ uid: listener }) as StudioListener);
      },
      readUser: async (other) => {
        await this.wait(this.userDelay());
        return { uid: other, name: other } as PublicUser;
      },
      track: () => undefined,
      handleError: () => undefined,
      handleErrorPubnub: () => undefined,
    });
    const docked = new DockedStudio(engine);
    return {
      uid,
      engine,
      ...sound,
      docked,
      played: new PlayedStudio(engine, docked),
      setActive(isActive: boolean) {
        // Set before the watchers run, so that isAppActive already gives the new value when they
        // ask.
        shown.isActive = isActive;
        for (const onChange of [...watchers]) onChange(isActive);
      },
    };
  }

  /**
   * Returns the timetoken at once and leaves deliveries to the clock. Subscribers that aren't
   * connected yet get nothing and have to fetch the message from the history.
   */
  publish(uid: string, { channel, message, customMessageType }: Publication): string {
    this.timetoken += 1n;
    const timetoken = String(this.timetoken);
    this.published.push(`${uid} ${customMessageType} ${channel}`);
    const event = { channel, publisher: uid, timetoken, message, customMessageType };
    this.history.push(event);
    // Like the real service, this reaches the sender as well, after the answer.
    for (const subscriber of this.subscribers.filter(
      (other) => other.channel === channel && other.isConnected,
    )) {
      for (let copy = this.copies(); copy > 0; copy--) {
        const now = this.clock.now();
        // While isOrdered is on, no message overtakes the previous one: if one is due at 50 and
        // the next is sent at 10 with a delay of 20, it arrives at 50 instead of 30. The clock
        // must then run timers of equal time in the order in which they were set.
        const at = Math.max(this.isOrdered ? subscriber.next : now, now + this.deliveryDelay());
        subscriber.next = at;
        this.clock.after(at - now, () => {
          if (this.subscribers.includes(subscriber)) subscriber.handlers.onMessage?.(event);
        });
      }
    }
    return timetoken;
  }

  /**
   * A lost call leaves no trace, while a lost answer comes after the change has been made, so the
   * caller sees a timeout although the action took effect.
   */
  private async act(uid: string, request: StudioActionRequest): Promise<StudioActionResult> {
    const { action, studioId = '' } = request;
    await this.lose('call');
    this.arrived.push(`${uid} ${action} ${studioId}`);
    const words = this.denies(request);
    const isRefused = words !== '' || this.refuses(request);
    // A created studio always gets the id new, so creating again replaces the previous one.
    const studio = action === 'create' && !isRefused ? this.open('new', uid) : this.studios.get(studioId);
    if (!isRefused && studio) this.apply(uid, action, studio);
    const figures = { listenerCount: studio?.listeners.size, pingState: 'healthy', timeAnswered: this.now() };
    // A snapshot from before the delay: changes to the studio's fields while the answer travels
    // don't show in it.
    const reply = studio && { ...studio, ...figures };
    await this.wait(this.replyDelay(request));
    await this.lose('answer');
    if (words) throw new ServiceError('failed-precondition', words);
    if (isRefused || !reply) throw new Error('refused');
    // True for somebody who is neither the author nor in the listeners of a running studio, for
    // example right after leave.
    const isGone = studio?.authorId !== uid && !studio?.isEnded && !studio?.listeners.has(uid);
    const listener = { xpCount: 1, isEnded: isGone };
    return { studio: reply as StudioConnectionData, agoraToken: this.token, listener };
  }

  private now = () => new Date(this.clock.now());

  private async lose(leg: 'call' | 'answer') {
    if (!this.loses(leg)) return;
    await this.wait(TIMEOUT);
    throw new Error('timeout');
  }

  /**
   * The author is not added to the listeners, so listenerCount leaves them out. Actions not named
   * here change nothing but are still answered.
   */
  private apply(uid: string, action: string, studio: StoredStudio) {
    if (action === 'join' && uid !== studio.authorId) studio.listeners.add(uid);
    if (action === 'leave') studio.listeners.delete(uid);
    if (action === 'break') studio.timeBreaked = this.now();
    if (action === 'resume') studio.timeBreaked = null;
    if (action === 'end' || action === 'teleport') studio.isEnded = true;
  }

  private client(uid: string): MessagingClient {
    // Matches by uid, not by device, so two devices of one user share these channels. The result
    // is a new array, which lets unsubscribe drop entries while looping over it.
    const mine = () => this.subscribers.filter((subscriber) => subscriber.uid === uid);
    const drop = (gone: Subscriber) => {
      const index = this.subscribers.indexOf(gone);
      // Dropping twice must do nothing: with an index of -1, splice would remove the last
      // subscriber in the list.
      if (index >= 0) this.subscribers.splice(index, 1);
    };
    return {
      publish: async (publication) => {
        // The timetoken is given out after this wait, so messages are ordered by arrival, not by
        // sending.
        await this.wait(this.publishDelay(publication));
        return this.publish(uid, publication);
      },
      fetchMessages: async ({ channel, start, count }) => {
        await this.lose('call');
        // Gives the newest messages before start, which itself is excluded, in the order oldest
        // first. With tokens ending in 1, 2 and 3, a start of 3 and a count of 1 give 2.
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
        await this.wait(this.deliveryDelay());
        return items;
      },
      subscribe: (channel, handlers) => {
        const subscriber: Subscriber = { uid, channel, handlers, isConnected: false, next: 0 };
        this.subscribers.push(subscriber);
        this.clock.after(this.deliveryDelay(), () => {
          if (!this.subscribers.includes(subscriber)) return;
          subscriber.isConnected = true;
          handlers.onConnected?.();
        });
        return () => drop(subscriber);
      },
      subscribedChannels: () => [...new Set(mine().map(({ channel }) => channel))],
      unsubscribe: (channels) => {
        for (const subscriber of mine()) if (channels.includes(subscriber.channel)) drop(subscriber);
      },
    } as Partial<MessagingClient> as MessagingClient;
  }
}
