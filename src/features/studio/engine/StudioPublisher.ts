import { rememberAccount } from '@/base/session/userGone';
import { Turns } from '@/base/Turns';
import { publishMessage } from '@/data/calls/publishMessage';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { makeDraft, type StudioEvent } from '@/features/studio/engine/public/StudioEvent';
import { StudioMessageType } from '@/features/studio/engine/public/StudioMessageType';
import { studioSerializer } from '@/features/studio/engine/public/studioSerializer';
import type { MessageAction, Timetoken } from '@/platform/messaging/Messaging';
import { isServiceError } from '@/platform/ServiceError';
import { getListenersChannel, getMainChannel, getMainChannelId, getPlayerChannel } from './channelNames';
import type { StudioChat } from './StudioChat';
import type { StudioHost } from './StudioHost';

type Studio = Pick<StudioRecord, 'id'>;

/** Publishes everything that this device sends on a studio's channels. */
export class StudioPublisher {
  private readonly turns = new Turns();

  constructor(
    private readonly host: StudioHost,
    private readonly chat: StudioChat,
  ) {}

  mainChannel = (studioId: string): string => getMainChannel(this.channelId(studioId));
  playerChannel = (studioId: string): string => getPlayerChannel(this.channelId(studioId));
  listenersChannel = (studioId: string): string => getListenersChannel(this.channelId(studioId));

  /** Rejects if the text could not be sent, so that it can be put back into the input field. */
  onMessageStudio = (text: string, studioId: string): Promise<Timetoken> => {
    const message = this.sign(StudioMessageType.Message, { body: text.trim(), id: this.host.makeId() });
    const channel = this.mainChannel(studioId);
    const publication = studioSerializer.toPubnub({ channel, message });
    const isSameAccount = rememberAccount();
    const sending = this.turns.take(channel, () => {
      if (!isSameAccount()) throw new Error('The account has changed.');
      return publishMessage(this.host.messaging, publication);
    });
    void this.chat.showWhileSending(makeDraft(message), sending);
    return sending;
  };

  onFocusPubnubStudio = ({ id }: Studio, isFocus: boolean): void => {
    const type = isFocus ? StudioMessageType.Focus : StudioMessageType.Unfocus;
    void this.tell(this.playerChannel(id), type, { isFocus });
    void this.tell(this.mainChannel(id), StudioMessageType.FocusChanged, { isFocus });
  };

  onBreakPubnubStudio = ({ id }: Studio, timeBreaked?: Date | null): void => {
    const isOnBreak = Boolean(timeBreaked);
    void this.tell(this.playerChannel(id), StudioMessageType.Break, {
      timeBreaked: timeBreaked?.getTime() ?? null,
      isOnBreak,
    });
    void this.tell(this.mainChannel(id), StudioMessageType.BreakChanged, { isOnBreak });
  };

  publishJoinChannelMessage = (
    studioId: string,
    prevPlayerUserName?: string,
  ): Promise<Timetoken | undefined> =>
    this.tell(
      this.listenersChannel(studioId),
      StudioMessageType.Join,
      prevPlayerUserName ? { prevPlayerUserName } : {},
    );

  publishLeaveChannelMessage = (studioId: string): Promise<Timetoken | undefined> =>
    this.tell(this.listenersChannel(studioId), StudioMessageType.Leave, {});

  /** Resolves to whether the reaction was added. */
  onCreateMessageAction = async ({
    event,
    studioId,
    actionValue,
  }: {
    event: Pick<StudioEvent, 'timetoken'>;
    studioId: string;
    actionValue: 'like' | 'remove';
  }): Promise<boolean> => {
    const request = studioSerializer.createMessageAction(event, this.mainChannel(studioId), actionValue);
    try {
      this.chat.updateReaction(await this.host.messaging.addMessageAction(request));
      return true;
    } catch (error) {
      this.report(error, 'PNAddMessageActionOperation');
      return false;
    }
  };

  onRemoveMessageAction = async ({
    event,
    studioId,
    messageAction,
  }: {
    event: Pick<StudioEvent, 'timetoken'>;
    studioId: string;
    messageAction: MessageAction;
  }): Promise<void> => {
    try {
      await this.host.messaging.removeMessageAction({
        channel: this.mainChannel(studioId),
        messageTimetoken: event.timetoken,
        actionTimetoken: messageAction.actionTimetoken,
      });
      this.chat.updateReaction(messageAction, 'delete');
    } catch {
      console.warn('Message Action could not be removed');
    }
  };

  private channelId = (studioId: string) => getMainChannelId(studioId, this.host.getMe().uid);

  private publish(channel: string, type: StudioMessageType, fields: object): Promise<Timetoken> {
    const message = this.sign(type, fields);
    return this.host.messaging.publish(studioSerializer.toPubnub({ channel, message }));
  }

  private sign = <Fields extends object>(type: StudioMessageType, fields: Fields) => ({
    type,
    ...fields,
    ...studioSerializer.userToPubnub(this.host.getMe()),
  });

  /**
   * Failures are only reported to the team, since users can't do anything about them. Like the chat's texts, these
   * messages are sent one after the other, because the last one counts: a "leave" must not overtake its "join".
   */
  private tell(channel: string, type: StudioMessageType, fields: object): Promise<Timetoken | undefined> {
    return this.turns
      .take(channel, () => this.publish(channel, type, fields))
      .catch((error: unknown) => {
        this.report(error, 'PNPublishOperation');
        return undefined;
      });
  }

  private report(error: unknown, operation: string) {
    this.host.handleErrorPubnub({
      error: true,
      statusCode: isServiceError(error) ? error.code : undefined,
      operation,
    });
  }
}
