import type PubNub from 'pubnub';
import type { HistoryItem, MessageAction, Timetoken } from '../messaging/Messaging';

type Fetched = PubNub.History.FetchMessagesWithActionsResponse['channels'][string][number];

/** The type of ordinary messages; files and others have their own. */
const MESSAGE_TYPE = -1;

/** The service groups a message's actions by type, then by value. */
const toActions = (messageTimetoken: Timetoken, grouped: PubNub.History.Actions = {}): MessageAction[] =>
  Object.entries(grouped).flatMap(([type, values]) =>
    Object.entries(values).flatMap(([value, actions]) =>
      actions.map(({ uuid, actionTimetoken }) => ({
        type,
        value,
        uuid,
        actionTimetoken: String(actionTimetoken),
        messageTimetoken,
      })),
    ),
  );

export function toHistoryItem(fetched: Fetched): HistoryItem {
  const timetoken = String(fetched.timetoken);
  return {
    uuid: fetched.uuid ?? '',
    timetoken,
    message: fetched.message,
    messageType: fetched.messageType ?? MESSAGE_TYPE,
    customMessageType: 'customMessageType' in fetched ? fetched.customMessageType : undefined,
    actions: toActions(timetoken, fetched.actions),
  };
}
