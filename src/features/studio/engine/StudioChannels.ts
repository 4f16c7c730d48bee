import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { getStudioEvent } from '@/features/studio/engine/public/StudioEvent';
import type { ChannelHandlers, MessageEvent } from '@/platform/messaging/Messaging';
import type { LiveStudio } from './LiveStudio';
import type { StudioChat } from './StudioChat';
import type { StudioHost } from './StudioHost';
import type { StudioPublisher } from './StudioPublisher';

/** Listeners who leave again within this time aren't announced. */
const JOIN_DELAY = 1000;

/** This device's subscriptions to the three channels of a studio, paused while the app is in the background. */
export class StudioChannels {
  private readonly studioId: string;
  private stops: (() => void)[] = [];
  private readonly cancelJoin: (() => void) | undefined;
  private readonly unwatch: () => void;
  private isStopped = false;

  constructor(
    private readonly host: StudioHost,
    private readonly live: LiveStudio,
    private readonly chat: StudioChat,
    private readonly publisher: StudioPublisher,
    studio: Pick<StudioRecord, 'id' | 'authorId'>,
    /** Name of the player who teleported the user here. */
    private readonly prevPlayerUserName?: string,
  ) {
    this.studioId = studio.id;
    chat.startChat(publisher.mainChannel(studio.id));
    if (host.isAppActive()) this.subscribe();
    this.unwatch = host.watchAppState((isActive) => {
      this.unsubscribe();
      if (!isActive) return;
      // The missed messages are loaded from the history.
      chat.clearMessages();
      this.subscribe();
    });
    if (studio.authorId !== host.getMe().uid) {
      this.cancelJoin = host.clock.after(JOIN_DELAY, () => void this.announce());
    }
  }

  stop(): void {
    if (this.isStopped) return;
    this.isStopped = true;
    this.unwatch();
    this.unsubscribe();
    this.chat.endChat();
    this.live.reset();
    this.cancelJoin?.();
  }

  private async announce() {
    const timetoken = await this.publisher.publishJoinChannelMessage(this.studioId, this.prevPlayerUserName);
    if (timetoken && !this.isStopped) this.live.advance({ type: 'announced', timetoken });
  }

  private subscribe() {
    const { live, chat, studioId } = this;
    const { messaging } = this.host;
    const onMessage = (event: MessageEvent) => this.receive(event);
    const main: ChannelHandlers = {
      onConnected: () => void chat.readNewest(),
      onMessage,
      onMessageAction: chat.handleChatAction,
    };
    const listeners: ChannelHandlers = {
      onConnected: () => void live.readListeners(),
      onMessage,
      onSignal: (event) => live.advance({ type: 'signal', event }),
    };
    const leaveMain = messaging.subscribe(this.publisher.mainChannel(studioId), main, { withPresence: true });
    live.onLeaveMainChannel = leaveMain;
    this.stops = [
      leaveMain,
      messaging.subscribe(this.publisher.playerChannel(studioId), {
        onConnected: () => void live.readPlayer(),
        onMessage,
      }),
      messaging.subscribe(this.publisher.listenersChannel(studioId), listeners),
    ];
  }

  private unsubscribe() {
    for (const stop of this.stops) stop();
    this.stops = [];
    this.live.onLeaveMainChannel = undefined;
  }

  private receive(message: MessageEvent) {
    let event: ReturnType<typeof getStudioEvent>;
    try {
      event = getStudioEvent(message);
    } catch {
      return; // anyone on the channel can publish anything
    }
    this.live.advance({ type: 'message', event });
  }
}
