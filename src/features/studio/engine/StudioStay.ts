import { QueryObserver } from '@tanstack/react-query';
import { noop } from '@/base/noop';
import { serverNow } from '@/base/serverTime';
import type { FirestoreQueryResult } from '@/data/cache/useFirestoreQuery';
import { StudioAction } from '@/data/studios/contract/StudioAction';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { StudioActionResult } from '@/data/studios/studioActions';
import { cacheStudio, getStudioKey, updateStudioInCache } from '@/data/studios/studioRecord';
import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import { hasCode } from '@/platform/ServiceError';
import type { SoundRecording } from '@/platform/voice/Voice';
import type { ConnectionHealth } from './connectionError';
import { KeepAlive } from './KeepAlive';
import { inTime, retry } from './retry';
import { StudioChannels } from './StudioChannels';
import type { Decide, DecisionState, StudioEngine } from './StudioEngine';
import type { VoiceConnection } from './VoiceConnection';

/** Grows with each join, even if the phone's clock is set back. */
let lastAsked = 0;

interface StayOptions {
  studioId: string;
  /** Name of the player who teleported the user here. */
  prevPlayerUserName?: string;
  /** Called with the studio's record, and again whenever it changes. */
  onStudio(studio: StudioRecord): void;
  /** Called when the chat is connected and the sound can start. */
  onJoined(agoraToken: string): void;
  onFailure(error: unknown): void;
  /** Called when the user has gone on in the studio on another device. */
  onReplaced(): void;
}

/** One stay in a studio, as its player or a listener, from the first read of its document until it is left. */
export class StudioStay {
  private readonly stops: (() => void)[] = [];
  isOver = false;
  private agoraToken = '';
  private voice: VoiceConnection | undefined;
  private keepAlive: KeepAlive | undefined;
  /** Counts the breaks and ends requested here, and the changes of mind. Only the latest counts. */
  private decisions = 0;
  /** Those of which it isn't known yet whether they have taken effect. */
  private openDecisions = 0;
  /** Set while the player has withdrawn a decision that may have taken effect: ends the break. */
  private resume: Decide | undefined;
  /** The backend has answered that the studio is over, which its document hasn't confirmed yet. */
  private isEndReported = false;

  constructor(
    private readonly engine: StudioEngine,
    private readonly options: StayOptions,
  ) {
    engine.enter(this);
    this.enter().catch((error: unknown) => {
      if (!this.isOver) options.onFailure(error);
    });
  }

  get studioId(): string {
    return this.options.studioId;
  }

  /** Ends the stay on this device only, without notifying the others. */
  end(): void {
    if (this.isOver) return;
    this.showDecision('none');
    this.isOver = true;
    for (const stop of this.stops.splice(0)) stop();
    this.engine.leaveStudioChannels();
  }

  onEnd(stop: () => void): void {
    if (this.isOver) stop();
    else this.stops.push(stop);
  }

  startSound(volumeUpdateThrottle = 0): void {
    const { engine, studio } = this;
    if (this.isOver || this.voice || !studio || studio.isDemo) return;
    const voice = engine.connectVoice(studio, this.agoraToken, {
      volumeUpdateThrottle,
      onTokenExpiring: () => void this.keepAlive?.reach(),
      onReplaced: this.options.onReplaced,
    });
    this.voice = voice;
    this.updateMicrophone();
    this.onEnd(() => voice.leaveChannel());
  }

  reconnectSound(): void {
    void this.voice?.reconnectChannel();
  }

  recordMicrophone(onMuted: () => void): SoundRecording | undefined {
    return this.voice?.recordMicrophone(onMuted);
  }

  setSilenceFine(isSilenceFine: boolean): void {
    this.voice?.setSilenceFine(isSilenceFine);
  }

  /**
   * Mutes the player from the tap on, until the backend answers or the player decides otherwise. Rejects only if it
   * refuses. A request without an answer may have arrived, so the microphone never opens before a ping has found the
   * studio running.
   */
  async silenceFor(decide: Decide): Promise<void> {
    this.decisions++;
    this.resume = undefined;
    const isWanted = this.watchWish();
    const settle = async () => {
      await this.resume?.(this.watchWish()).catch(noop);
      this.openDecisions--;
      if (this.openDecisions === 0) this.showDecision('none');
      this.updateMicrophone();
    };
    this.openDecisions++;
    this.showDecision('open');
    this.updateMicrophone();
    try {
      await decide(isWanted);
      void settle();
    } catch (error) {
      void Promise.resolve(this.keepAlive?.reach()).then(settle);
      if (isWanted()) throw error;
    }
  }

  /** `resume` is called once it is known whether a break has begun all the same. */
  withdrawDecision(resume: Decide): void {
    this.decisions++;
    if (this.openDecisions === 0) return;
    this.resume = resume;
    this.showDecision('withdrawn');
  }

  /** The returned function tells whether the player still wants what they want now. */
  private watchWish(): () => boolean {
    const { decisions } = this;
    return () => !this.isOver && decisions === this.decisions;
  }

  private showDecision(state: DecisionState) {
    if (!this.isOver) this.engine.decision.set(state);
  }

  private get studio(): StudioRecord | undefined {
    return this.engine.live(this.studioId).studio;
  }

  private async enter() {
    const { host, chat, publisher, live } = this.engine;
    const { studioId, prevPlayerUserName, onJoined } = this.options;
    await this.read();
    const readingAuthor = this.readAuthor();
    // A break is announced with the player's name, and the next studio's chat mentions whose studio the user
    // comes from.
    if (this.studio?.timeBreaked || this.studio?.isEnded) await readingAuthor;
    if (!this.isOver) this.follow();
    if (this.isOver) return; // the studio had already ended

    [this.agoraToken] = await Promise.all([this.join(), readingAuthor]);
    const { studio } = this;
    if (this.isOver || !studio) return;
    const channels = new StudioChannels(host, live(studioId), chat, publisher, studio, prevPlayerUserName);
    this.onEnd(() => channels.stop());
    if (!studio.isDemo) this.stayAlive();
    onJoined(this.agoraToken);
  }

  private isWanted = () => !this.isOver;

  private async read() {
    const { clock, queryClient } = this.engine.host;
    const { readDocument } = this.engine.live(this.studioId);
    if (this.studioId === STUDIO_DEMO_ID) return; // exists only in the cache
    if (this.engine.takeCreated(this.studioId)) return;
    // A document that comes too late must not be cached over a newer one.
    const readInTime = () => inTime(clock, readDocument());
    const read = () => retry(clock, () => cacheStudio(queryClient, this.studioId, readInTime), this.isWanted);
    await read().catch(async (error: unknown) => {
      if (!hasCode(error, 'permission-denied')) throw error;
      // The database only says that the user may not read it. The refusal to join says why.
      await this.join();
      await read();
    });
  }

  /** The studio also works without its author's data. */
  private async readAuthor() {
    const { queryClient, getMe, readUser } = this.engine.host;
    const { studioId, studio } = this;
    if (!studio) return;
    const { authorId } = studio;
    const me = getMe();
    const author = authorId === me.uid ? me : await readUser(authorId).catch(noop);
    if (author) updateStudioInCache({ queryClient, studioId, studio: { author } });
  }

  private async join(): Promise<string> {
    const { studioId, isWanted } = this;
    if (studioId === STUDIO_DEMO_ID) return STUDIO_DEMO_ID;
    if (this.studio?.authorId !== this.engine.host.getMe().uid) await this.engine.leaving;
    lastAsked = Math.max(lastAsked + 1, serverNow());
    const request = { studioId, action: StudioAction.Join, timeAsked: lastAsked };
    const { agoraToken } = await this.engine.actions.run(request, { isWanted });
    if (!agoraToken) throw new Error('The studio gave no voice token.');
    return agoraToken;
  }

  /** A player's first studio waits for the microphone's consent, so the pings don't wait for the sound. */
  private stayAlive() {
    const { engine, studioId } = this;
    const onHealth = (health: ConnectionHealth) => engine.cloudHealth.set(health);
    const keepAlive = new KeepAlive(engine.host, engine.actions, studioId, onHealth, this.receiveAnswer);
    this.keepAlive = keepAlive;
    this.onEnd(() => {
      keepAlive.stop();
      engine.cloudHealth.set('healthy');
    });
  }

  private receiveAnswer = ({ agoraToken, studio, listener }: StudioActionResult) => {
    if (agoraToken) {
      this.agoraToken = agoraToken;
      this.voice?.renewToken(agoraToken);
    }
    this.isEndReported ||= studio.isEnded === true;
    this.updateMicrophone();
    if (listener?.isEnded) this.engine.live(this.studioId).onLeftElsewhere?.();
  };

  /** Observes the cached record, which also keeps it from being garbage-collected. */
  private follow() {
    const observer = new QueryObserver<FirestoreQueryResult<StudioRecord>>(this.engine.host.queryClient, {
      queryKey: getStudioKey(this.studioId),
      enabled: false,
      gcTime: Number.POSITIVE_INFINITY,
    });
    const receive = (studio: StudioRecord | undefined) => {
      if (!studio || this.isOver) return;
      this.updateMicrophone(studio);
      this.options.onStudio(studio);
    };
    this.onEnd(observer.subscribe(({ data }) => receive(data?.data)));
    receive(this.studio);
  }

  private updateMicrophone(studio = this.studio) {
    const { timeBreaked, isEnded = false } = studio ?? {};
    this.voice?.setMuted(this.openDecisions > 0 || Boolean(timeBreaked) || isEnded || this.isEndReported);
  }
}
