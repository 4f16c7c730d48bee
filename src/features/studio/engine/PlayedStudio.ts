import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { ONB_PLAY_STATE, STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import { StagedValue } from '@/features/studio/engine/public/StagedValue';
import type { SoundRecording } from '@/platform/voice/Voice';
import type { DockedStudio } from './DockedStudio';
import type { StudioEngine } from './StudioEngine';
import { StudioStay } from './StudioStay';

interface PlayedStudioState {
  studioId?: string;
  /** Absent until the studio is joined. */
  agoraToken?: string;
}

/** The user's own studio while it runs on this device, whatever screen is in front. */
export class PlayedStudio {
  readonly state: StagedValue<PlayedStudioState>;
  /** Called when a break begins or ends. */
  onBreak?: (studioId: string, isOnBreak: boolean) => void;
  onEnded?: (studio: StudioRecord) => void;
  /** Called when the studio could not be joined. */
  onFailure?: (error: unknown) => void;
  /** Called when the user has gone on playing on another device. The studio itself continues there. */
  onReplaced?: () => void;
  /** The studio that the user has last taken over on another device. */
  movedId?: string;
  /** True while a clip is being recorded or uploaded. Its sheet then stays open, even during a break. */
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
    // A user can't play and listen at the same time.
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
      onFailure: (error) => {
        this.stop();
        this.onFailure?.(error);
      },
      onReplaced: () => {
        this.stop();
        this.movedId = studioId;
        this.onReplaced?.();
      },
    });
  };

  /** Whether a live studio of the user may have been left behind by another run of the app, or on another device. */
  isFromElsewhere = (studioId: string): boolean =>
    !this.engine.isCreating && studioId !== this.movedId && studioId !== this.engine.abandonedId;

  /** In a player's first studio this is called once they have agreed to use the microphone. */
  startSound = (): void => this.stay?.startSound();

  /**
   * Records what the listeners hear. `onMuted` is called when muting ends the recording. Undefined while there
   * is no sound.
   */
  recordMicrophone = (onMuted: () => void): SoundRecording | undefined =>
    this.stay?.recordMicrophone(onMuted);

  /** Prevents the automatic break for silence while a clip is being recorded or uploaded. */
  setClipUnderWay = (isUnderWay: boolean): void => {
    this.isClipUnderWay = isUnderWay;
    this.stay?.setSilenceFine(isUnderWay);
  };

  /** Ends the stay on this device. The studio itself continues until it is ended. */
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
