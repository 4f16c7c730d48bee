import { cacheStudio } from '@/data/cache/studioRecord';
import { invalidateEndingStudioData } from '@/data/cache/studioStats';
import type { StudioRecord } from '@/data/records/StudioRecord';
import { StudioAction } from '@/data/vocabulary/StudioAction';
import type { StudioEndReason } from '@/data/vocabulary/StudioEndReason';
import { isStudioChannel } from './channelNames';
import { LiveStudio } from './LiveStudio';
import type { StudioDraft } from './public/defaultStudio';
import { retry } from './retry';
import { StudioActions } from './StudioActions';
import { StudioChat } from './StudioChat';
import type { StudioHost } from './StudioHost';
import { StudioPublisher } from './StudioPublisher';

/** The studios of one signed-in user on this device. */
export class StudioEngine {
  readonly chat: StudioChat;
  readonly publisher: StudioPublisher;
  readonly actions: StudioActions;
  /** Told what listening to a studio earned once it was left. */
  onListened?: (xpCount: number) => void;
  private readonly studios = new Map<string, LiveStudio>();

  constructor(readonly host: StudioHost) {
    this.chat = new StudioChat(host.clock, host.messaging);
    this.publisher = new StudioPublisher(host, this.chat);
    this.actions = new StudioActions(host, this.live);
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

  /** The channels go only once the end has taken effect: a studio whose end failed runs on and must still hear. */
  endStudio = async (studioId: string, endReason: StudioEndReason): Promise<void> => {
    await this.actions.run({ studioId, action: StudioAction.End, endReason }, { studio: { isEnded: true } });
    this.leaveStudioChannels();
  };

  /** Ends the studio and sends its listeners on to the next one. */
  teleportStudio = async (
    studioId: string,
    nextStudioId: string,
    nextStudioAuthorId: string,
  ): Promise<void> => {
    const studio = { isEnded: true, nextStudioId, nextStudioAuthorId };
    await this.actions.run({ studioId, action: StudioAction.Teleport, nextStudioId }, { studio });
    this.leaveStudioChannels();
  };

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
}
