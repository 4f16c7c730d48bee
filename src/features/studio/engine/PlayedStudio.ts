import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { ONB_PLAY_STATE, STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import { StagedValue } from '@/features/studio/engine/public/StagedValue';
import type { SoundRecording } from '@/platform/voice/SoundRecording';
import type { DockedStudio } from './DockedStudio';
import type { StudioEngine } from './StudioEngine';
import { StudioStay } from './StudioStay';

interface PlayedStudioState {
  studioId?: string;
  /** Absent until the studio is joined. */
  agoraToken?: string;
}

/** The user's own studio while it runs on this device, whatever covers its page. */
export class PlayedStudio {
  readonly state: StagedValue<PlayedStudioState>;
  /** Called when a break begins or ends. */
  onBreak?: (studioId: string, isOnBreak: boolean) => void;
  onEnded?: (studio: StudioRecord) => void;
  /** Called when the studio could not be joined. */
  onFailure?: (studioId: string) => void;
  /** While a clip is recorded or sent its sheet stays open, whatever covers it. */
  isClipUnderWay = false;
  private stay: StudioStay | undefined;
  private isOnBreak = false;

  constructor(
    private readonly engine: StudioEngine,
    private readonly docked: DockedStudio,
  ) {
    this.state = new StagedValue<PlayedStudioState>({}, engine.host.clock);
  }

  play = (studioId: string): void => {
    if (studioId === this.state.current.studioId) return;
    this.stop();
    // playing and listening exclude each other
    this.docked.leaveStudio();
    this.engine.isPlaying = studioId !== STUDIO_DEMO_ID; // a demo may be left for a live studio
    this.state.set({ studioId });
    this.stay = new StudioStay(this.engine, {
      studioId,
      onStudio: this.receive,
      onJoined: (agoraToken) => {
        this.state.set({ studioId, agoraToken });
        if (!this.mustAskForMicrophone()) this.startSound();
      },
      onFailure: () => {
        this.stop();
        this.onFailure?.(studioId);
      },
    });
  };

  /** In the first studio only once the player has agreed to the microphone. */
  startSound = (): void => this.stay?.startSound();

  /** Records what the listeners hear; `onMuted` is called when a mute ends that. Nothing while there is no sound. */
  recordMicrophone = (onMuted: () => void): SoundRecording | undefined =>
    this.stay?.recordMicrophone(onMuted);

  /** A player who waits for a clip isn't absent: no silence starts a break meanwhile. */
  setClipUnderWay = (isUnderWay: boolean): void => {
    this.isClipUnderWay = isUnderWay;
    this.stay?.setSilenceFine(isUnderWay);
  };

  /** Ends the stay on this device; the studio itself goes on until it is ended. */
  stop = (): void => {
    this.stay?.end();
    this.stay = undefined;
    this.engine.isPlaying = false;
    this.isOnBreak = false;
    this.state.set({});
  };

  private mustAskForMicrophone(): boolean {
    const { studioId = '' } = this.state.current;
    const { onboardPlayerState } = this.engine.host.getMe();
    return this.engine.live(studioId).studio?.isFirst === true && onboardPlayerState < ONB_PLAY_STATE.MIC;
  }

  private receive = (studio: StudioRecord) => {
    const { id, authorId, timeBreaked, isEnded } = studio;
    if (authorId !== this.engine.host.getMe().uid) return this.stop();
    if (isEnded) {
      this.stop();
      this.onEnded?.(studio);
      return;
    }
    const isOnBreak = Boolean(timeBreaked);
    if (isOnBreak === this.isOnBreak) return;
    this.isOnBreak = isOnBreak;
    this.onBreak?.(id, isOnBreak);
  };
}
