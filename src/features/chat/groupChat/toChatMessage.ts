import { readStored } from '@/data/contract/fields';
import type { LoungeMessageRecord, ReactionEntry } from '@/data/contract/HighlightRecord';
import { MESSAGE_FIELDS } from '@/data/contract/messageFields';
import type { GroupMessage } from '@/data/groups/contract/GroupMessage';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { censorText } from '@/format/words';
import type { MessageAction, Timetoken } from '@/platform/messaging/Messaging';

/** Old messages have `response` and `isAnnouncement`. */
type Published = GroupMessage & { response: string; isAnnouncement: boolean };

interface Arrived {
  timetoken: Timetoken;
  message: unknown;
  /** Only messages from the channel's history carry their actions. */
  actions?: readonly MessageAction[];
}

/** The sender comes from the service, since a message could claim to be from anybody. */
export function toChatMessage(
  { timetoken, message, actions = [] }: Arrived,
  sender: PublicUser,
  isAdmin: boolean,
): LoungeMessageRecord {
  const { body, response, messageType, id, firestoreId, isHighlight, isAnnouncement } = readStored<Published>(
    message ?? {},
    MESSAGE_FIELDS,
  );
  const entriesOf = (value: string): ReactionEntry[] => actions.filter((action) => action.value === value);
  return {
    ...sender,
    id: firestoreId || id || timetoken,
    firestoreId: firestoreId ?? '',
    type: 'MESSAGE_GLOBAL',
    messageType: messageType ?? '',
    body: censorText(response || body || ''),
    timeCreated: timetoken,
    timeToken: timetoken,
    reactions: { like: entriesOf('like'), remove: [], reply: entriesOf('reply') },
    replyCount: 0,
    replies: [],
    isHighlight: isAdmin && Boolean(isHighlight || isAnnouncement),
  };
}
