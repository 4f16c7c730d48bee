import { TRK_ONBOARD } from '@/app/base/tracking/TRK_ONBOARD';
import { noop } from '@/data/format/noop';
import { StudioAction } from '@/data/studios/contract/StudioAction';
import type { StudioEndReason } from '@/data/studios/contract/StudioEndReason';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { StudioActionRequest } from '@/data/studios/postStudioAction';
import { cacheStudio } from '@/data/studios/studioRecord';
import { invalidateEndingStudioData } from '@/data/studios/studioStats';
import { ONB_PLAY_STATE } from '@/data/users/contract/onboarding';
import { isStudioChannel } from './channelNames';
import { LiveStudio } from './LiveStudio';
import type { StudioDraft } from './public/defaultStudio';
import { StagedValue } from './public/StagedValue';
import { retry } from './retry';
import { StudioActions } from './StudioActions';
import { StudioChat } from './StudioChat';
import type { StudioHost } from './StudioHost';
import { StudioPublisher } from './StudioPublisher';
import { VoiceConnection, type VoiceOptions } from './VoiceConnection';

type VoicedStudio = Pick<StudioRecord, 'id' | 'authorId'> & Partial<Pick<StudioRecord, 'timeBreaked'>>;

type VoiceChoices = Partial<Pick<VoiceOptions, 'onMicrophone' | 'onError'>> & {
  /** Milliseconds between two levels shown. */
  volumeUpdateThrottle?: number;
  /** Only listens, whoever plays. */
  isPreview?: boolean;
};

/** The studios of one signed-in user on this device. */
export class StudioEngine {
  readonly chat: StudioChat;
  readonly publisher: StudioPublisher;
  readonly actions: StudioActions;
  /** Level of what this device sends or hears, 0 to 255; it has one voice connection at a time. */
  readonly volume: StagedValue<number>;
  /** Told what listening to a studio earned once it was left. */
  onListened?: (xpCount: number) => void;
  /** Told when a studio was paused because its player could not be heard. */
  onPausedBySilence?: () => void;
  private readonly studios = new Map<string, LiveStudio>();

  constructor(readonly host: StudioHost) {
    this.chat = new StudioChat(host.clock, host.messaging);
    this.publisher = new StudioPublisher(host, this.chat);
    this.actions = new StudioActions(host, this.live);
    this.volume = new StagedValue(0, host.clock, 0);
  }

  live = (studioId: string): LiveStudio => {
    const known = this.studios.get(studioId);
    if (known) return known;
    const studio = new LiveStudio(studioId, this.host, this.chat);
    this.studios.set(studioId, studio);
    return studio;
  };

  /** Opens a new studio of the user's own. Nobody waits for it later: offline this fails after its retries. */
  createStudio = async ({
    isPrivate = false,
    bio,
    currentSongId,
    isPerformance,
  }: StudioDraft): Promise<{ studio: StudioRecord; agoraToken: string }> => {
    const { clock, queryClient, getMe, readStudio } = this.host;
    const { studio, agoraToken = '' } = await this.actions.run({
      action: StudioAction.Create,
      isPrivate,
      bio,
      currentSongId,
      isPerformance,
    });
    const read = async (id: string) => ({ ...(await readStudio(id)), author: getMe() });
    return { studio: await retry(clock, () => cacheStudio(queryClient, studio.id, read)), agoraToken };
  };

  /** A break without a beginning is over. Fails when the studio has ended or is in that state already. */
  breakStudio = async (studio: StudioRecord, timeBreaked?: Date): Promise<void> => {
    const action = timeBreaked ? StudioAction.Break : StudioAction.Resume;
    const isDue = () => {
      const { isEnded, timeBreaked: since } = this.live(studio.id).studio ?? studio;
      return !isEnded && Boolean(since) !== Boolean(timeBreaked);
    };
    await this.actions.run({ studioId: studio.id, action }, { isDue });
    this.publisher.onBreakPubnubStudio(studio, timeBreaked);
  };

  /** `isIntended` is false for a break that nobody asked for. */
  trackBreak = (studio: StudioRecord, isIntended: boolean): void =>
    this.host.track('Studio Break Started', {
      studio_id: studio.id,
      studio_type: studio.isPrivate ? 'private' : 'public',
      is_intended: isIntended,
    });

  connectVoice = (studio: VoicedStudio, token: string, choices: VoiceChoices = {}): VoiceConnection => {
    const { clock, voice, getMe, getVoiceSettings } = this.host;
    const { isPreview = false, volumeUpdateThrottle = 0, onMicrophone, onError = noop } = choices;
    const { uid } = getMe();
    this.volume.updateInterval = volumeUpdateThrottle;
    return new VoiceConnection({
      clock,
      voice,
      volume: this.volume,
      token,
      studioId: studio.id,
      meUid: uid,
      isPlayer: studio.authorId === uid && !isPreview,
      isOnBreak: Boolean(studio.timeBreaked),
      settings: getVoiceSettings(),
      onMicrophone: (isAllowed) => {
        this.trackMicrophone(isAllowed);
        onMicrophone?.(isAllowed);
      },
      onError,
      onSilence: () => void this.pauseForSilence(studio.id),
    });
  };

  endStudio = (studioId: string, endReason: StudioEndReason): Promise<void> =>
    this.finish({ studioId, action: StudioAction.End, endReason }, { isEnded: true });

  /** Ends the studio and sends its listeners on to the next one. */
  teleportStudio = (studioId: string, nextStudioId: string, nextStudioAuthorId: string): Promise<void> =>
    this.finish(
      { studioId, action: StudioAction.Teleport, nextStudioId },
      { isEnded: true, nextStudioId, nextStudioAuthorId },
    );

  /** Group chats and other channels stay subscribed. */
  leaveStudioChannels = (): void => {
    const { messaging } = this.host;
    messaging.unsubscribe(messaging.subscribedChannels().filter(isStudioChannel));
  };

  /** Without an answer nothing is known to be earned; the failure is reported already. */
  endListening = async (studioId: string): Promise<void> => {
    invalidateEndingStudioData({ queryClient: this.host.queryClient, studioId });
    const result = await this.actions.run({ studioId, action: StudioAction.Leave }).catch(() => undefined);
    if (result) this.onListened?.((result.listener?.xpCount ?? 0) * 10);
  };

  /** The channels go only once the end has taken effect: a studio whose end failed runs on and must still hear. */
  private async finish(
    request: Extract<StudioActionRequest, { action: 'end' | 'teleport' }>,
    studio: Partial<StudioRecord>,
  ) {
    const isRunning = () => !this.live(request.studioId).studio?.isEnded;
    await this.actions.run(request, { studio, isDue: isRunning }).catch((error: unknown) => {
      if (isRunning()) throw error;
    });
    this.leaveStudioChannels();
  }

  private trackMicrophone(isAllowed: boolean) {
    const { getMe, track } = this.host;
    if (getMe().onboardPlayerState !== ONB_PLAY_STATE.SETUP) return;
    track(isAllowed ? TRK_ONBOARD.FTEMicAccessAccepted : TRK_ONBOARD.FTEMicAccessRejected);
  }

  private async pauseForSilence(studioId: string) {
    const { studio } = this.live(studioId);
    if (!studio || studio.isEnded || studio.timeBreaked) return;
    this.trackBreak(studio, false);
    await this.breakStudio(studio, new Date(this.host.clock.now())).then(this.onPausedBySilence, noop);
  }
}
