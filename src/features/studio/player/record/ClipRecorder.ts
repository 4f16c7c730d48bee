import { MAX_RECORDING_DURATION } from '@/data/studios/contract/studioLimits';
import type { NewRecording } from '@/data/works/contract/Recording';
import { hasCode } from '@/platform/ServiceError';
import type { SoundRecording } from '@/platform/voice/Voice';

const COUNTDOWN_MS = 3000;

export interface ClipState {
  /** Absent while no clip is being made. */
  phase?: 'countdown' | 'recording' | 'saving' | 'failed' | 'saved';
  /** Length of the recording so far. */
  seconds: number;
  /** Absent until the clip is saved. */
  clip?: NewRecording;
}

export const NO_CLIP: ClipState = { seconds: 0 };

/** The parts of the app that the recorder depends on. */
export interface ClipHost {
  /** Records until the microphone is muted, which calls `onMuted`. Undefined if there is no microphone. */
  recordMicrophone(onMuted: () => void): SoundRecording | undefined;
  /** Called with true as long as a clip is being recorded or uploaded. */
  setUnderWay(isUnderWay: boolean): void;
  /** Shows or hides the notification of a running recording. */
  notify(isRecording: boolean): void;
  create(): Promise<NewRecording>;
  upload(clip: NewRecording, file: Uint8Array<ArrayBuffer>): Promise<unknown>;
  remove(clip: NewRecording): Promise<'written' | 'failed'>;
  onChange(state: ClipState): void;
  onSaved(clip: NewRecording): void;
  /** Called when the clip is lost for good. */
  onLost(reason: 'no-microphone' | 'no-sound' | 'not-sent'): void;
}

/** Records and uploads one clip at a time. It needs no page, so screens that cover the sheet don't stop it. */
export class ClipRecorder {
  private state: ClipState = NO_CLIP;
  private timer: ReturnType<typeof setTimeout> | undefined;
  /** Kept until its file is there. */
  private recording: SoundRecording | undefined;
  private file: Uint8Array<ArrayBuffer> | undefined;
  /** A clip whose record exists, but whose upload may not have finished. */
  private unsent: NewRecording | undefined;
  private isClosed = false;

  constructor(private readonly app: { readonly current: ClipHost }) {}

  private get host(): ClipHost {
    return this.app.current;
  }

  startCountdown = (): void => {
    if (this.state.phase) return;
    this.isClosed = false;
    this.show({ phase: 'countdown', seconds: 0 });
    this.timer = setTimeout(this.start, COUNTDOWN_MS);
  };

  /** Ends the recording and uploads it. Also called at the maximum length, and when the microphone is muted. */
  save = async (): Promise<void> => {
    if (this.state.phase !== 'recording') return;
    this.endRecording();
    this.show({ ...this.state, phase: 'saving' });
    await this.send();
  };

  retry = (): void => {
    if (this.state.phase !== 'failed') return;
    this.show({ ...this.state, phase: 'saving' });
    void this.send();
  };

  /** Discards the clip, unless it is already being uploaded. */
  cancel = (): void => {
    const { phase } = this.state;
    if (phase === 'saving') return;
    this.recording?.discard();
    this.endRecording();
    if (this.unsent) void this.host.remove(this.unsent);
    this.unsent = undefined;
    this.leave();
  };

  /** Called when the sheet has closed. An upload in flight still finishes. */
  close = (): void => {
    this.isClosed = true;
    this.cancel();
  };

  private start = () => {
    this.recording = this.host.recordMicrophone(() => void this.save());
    if (!this.recording) {
      this.host.onLost('no-microphone');
      return this.leave();
    }
    this.host.setUnderWay(true);
    this.host.notify(true);
    const startedAt = Date.now();
    const tick = () => {
      const seconds = Math.min(Math.round((Date.now() - startedAt) / 1000), MAX_RECORDING_DURATION);
      this.show({ phase: 'recording', seconds });
      if (seconds === MAX_RECORDING_DURATION) void this.save();
      else this.timer = setTimeout(tick, 1000);
    };
    tick();
  };

  private async send() {
    try {
      const file = await this.finishRecording();
      if (!file?.length) {
        this.host.onLost('no-sound');
        return this.leave();
      }
      await this.removeUnsent();
      const clip = await this.host.create();
      this.unsent = clip;
      await this.host.upload(clip, file);
      this.unsent = undefined;
      this.file = undefined;
      this.host.setUnderWay(false);
      this.show({ ...this.state, phase: 'saved', clip });
      this.host.onSaved(clip);
    } catch {
      this.show({ ...this.state, phase: 'failed' });
      if (!this.isClosed) return;
      this.host.onLost('not-sent');
      this.cancel();
    }
  }

  private async finishRecording() {
    this.file ??= await this.recording?.finish().catch((error: unknown) => {
      if (hasCode(error, 'unavailable')) throw error;
      return undefined;
    });
    this.recording = undefined;
    return this.file;
  }

  /** An earlier upload may have arrived without an answer, so a second copy has to wait until the first is gone. */
  private async removeUnsent() {
    if (this.unsent && (await this.host.remove(this.unsent)) === 'failed') {
      throw new Error('The first copy may still be stored.');
    }
    this.unsent = undefined;
  }

  private endRecording() {
    clearTimeout(this.timer);
    if (this.state.phase === 'recording') this.host.notify(false);
  }

  private leave() {
    this.recording = undefined;
    this.file = undefined;
    this.host.setUnderWay(false);
    this.show(NO_CLIP);
  }

  private show(state: ClipState) {
    this.state = state;
    this.host.onChange(state);
  }
}
