import { QueryObserver } from '@tanstack/react-query';
import type { FirestoreQueryResult } from '@/data/cache/FirestoreQueryResult';
import { StudioAction } from '@/data/studios/contract/StudioAction';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { AUDIO_INDICATOR_THROTTLE_MS } from '@/data/studios/contract/studioLimits';
import { getStudioKey } from '@/data/studios/studioKeys';
import { cacheStudio } from '@/data/studios/studioRecord';
import { KeepAlive } from './KeepAlive';
import { StagedValue } from './public/StagedValue';
import { retry } from './retry';
import { StudioChannels } from './StudioChannels';
import type { StudioEngine } from './StudioEngine';
import type { VoiceConnection } from './VoiceConnection';

export type DockState = 'closed' | 'docked' | 'expanded';

interface DockedStudioState {
  dockState: DockState;
  studioId?: string;
  /** The player whose ended studio led here. */
  prevPlayerUserName?: string;
  studio?: StudioRecord;
  agoraToken?: string;
}

const CLOSED: DockedStudioState = { dockState: 'closed' };

/** One stay in one studio, from the first read of its document to the goodbye. */
interface Stay {
  isOver: boolean;
  stops: (() => void)[];
}

/** The one studio that the user listens to, whatever screen is in front. Only it leaves a studio and follows to the next. */
export class DockedStudio {
  readonly state: StagedValue<DockedStudioState>;
  /** False once the microphone was refused, which only the player of the studio is asked for. */
  readonly isMicrophoneAllowed: StagedValue<boolean>;
  /** Told when a studio has ended under its listener, before the stay ends. */
  onEnded?: (studio: StudioRecord, dockState: DockState) => void;
  /** Told when a studio could not be opened. */
  onFailure?: (error: unknown) => void;
  private stay: Stay = { isOver: true, stops: [] };
  private voice: VoiceConnection | undefined;

  constructor(private readonly engine: StudioEngine) {
    this.state = new StagedValue(CLOSED, engine.host.clock);
    this.isMicrophoneAllowed = new StagedValue(true, engine.host.clock);
  }

  setListeningToStudio = (studioId?: string, prevPlayerUserName?: string): void => {
    const { studioId: held } = this.state.current;
    if (studioId === held) return;
    if (held) this.leave(held);
    if (studioId) this.open(studioId, prevPlayerUserName);
  };

  /** Given an ended studio, follows its listeners to the next one. */
  leaveStudio = (ended?: StudioRecord): void => {
    const { studioId } = this.state.current;
    // by the time a page asks to leave the ended studio, the next one may be held
    if (!studioId || (ended && ended.id !== studioId)) return;
    this.leave(studioId);
    this.trackDockState(studioId, 'closed');
    if (ended?.nextStudioId) this.open(ended.nextStudioId, ended.author?.name);
  };

  updateDockState = (dockState: DockState): void => {
    const { studioId, dockState: before } = this.state.current;
    if (!studioId || dockState === before) return;
    this.change({ dockState });
    this.trackDockState(studioId, dockState);
  };

  /** Ends the stay on this device without a word to anybody. */
  stop = (): void => {
    this.stay.isOver = true;
    for (const stop of this.stay.stops) stop();
    this.stay.stops = [];
    this.voice = undefined;
    this.engine.leaveStudioChannels();
  };

  private change(change: Partial<DockedStudioState>) {
    this.state.set({ ...this.state.current, ...change });
    this.updatePage();
  }

  /** The listener can choose whether to follow only with the studio's page in front. */
  private updatePage = () => {
    const { studioId, dockState } = this.state.current;
    if (!studioId) return;
    this.engine.live(studioId).setPageOpen(dockState === 'expanded' && this.engine.host.isAppActive());
  };

  private trackDockState(studioId: string, dockState: DockState) {
    this.engine.host.track('Studio Dock State Changed', { studio_id: studioId, dock_state: dockState });
  }

  private leave(studioId: string) {
    const isMine = this.state.current.studio?.authorId === this.engine.host.getMe().uid;
    this.close(studioId);
    void this.engine.endListening(studioId);
    if (!isMine) void this.engine.publisher.publishLeaveChannelMessage(studioId);
  }

  private close(studioId: string) {
    this.stop();
    this.engine.live(studioId).setPageOpen(false);
    this.state.set(CLOSED);
  }

  private open(studioId: string, prevPlayerUserName?: string) {
    const stay: Stay = { isOver: false, stops: [] };
    this.stay = stay;
    this.change({ dockState: 'expanded', studioId, prevPlayerUserName });
    this.connect(stay, studioId, prevPlayerUserName).catch((error: unknown) => {
      if (stay.isOver) return;
      this.close(studioId);
      this.onFailure?.(error);
    });
  }

  private async connect(stay: Stay, studioId: string, prevPlayerUserName?: string) {
    const { host, actions, chat, publisher, live } = this.engine;
    const isWanted = () => !stay.isOver;

    const studio = await retry(
      host.clock,
      () => cacheStudio(host.queryClient, studioId, host.readStudio),
      isWanted,
    );
    if (stay.isOver) return;
    this.follow(stay, studioId);
    this.receive(studio);
    if (stay.isOver) return;

    const { agoraToken } = await actions.run({ studioId, action: StudioAction.Join }, { isWanted });
    if (stay.isOver) return;
    if (!agoraToken) throw new Error('The studio gave no voice token.');
    const listened = live(studioId);
    const keepAlive = new KeepAlive(host, actions, studioId);
    const channels = new StudioChannels(host, listened, chat, publisher, studio, {
      shouldSkipAutoLeave: true,
      prevPlayerUserName,
    });
    listened.onLeftElsewhere = () => this.close(studioId);
    // a break may have begun or ended since the studio was read
    const voice = this.engine.connectVoice(listened.studio ?? studio, agoraToken, {
      volumeUpdateThrottle: AUDIO_INDICATOR_THROTTLE_MS,
      onMicrophone: (isAllowed) => this.isMicrophoneAllowed.set(isAllowed),
    });
    this.voice = voice;
    stay.stops.push(
      () => keepAlive.stop(),
      () => channels.stop(),
      () => voice.leaveChannel(),
      host.watchAppState(this.updatePage),
      () => {
        listened.onLeftElsewhere = undefined;
      },
    );
    this.change({ agoraToken });
  }

  /** Takes over every change of the cached record, and keeps the cache from dropping it. */
  private follow(stay: Stay, studioId: string) {
    const observer = new QueryObserver<FirestoreQueryResult<StudioRecord>>(this.engine.host.queryClient, {
      queryKey: getStudioKey(studioId),
      enabled: false,
      gcTime: Number.POSITIVE_INFINITY,
    });
    stay.stops.push(
      observer.subscribe(({ data }) => {
        if (data && !stay.isOver) this.receive(data.data);
      }),
    );
  }

  private receive(studio: StudioRecord) {
    if (studio === this.state.current.studio) return;
    if (studio.isEnded) {
      const { agoraToken, dockState } = this.state.current;
      if (agoraToken) this.onEnded?.(studio, dockState);
      this.leaveStudio(studio);
      return;
    }
    this.voice?.setOnBreak(Boolean(studio.timeBreaked));
    this.change({ studio });
  }
}
