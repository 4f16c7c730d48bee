import type { LoungeMessageRecord, ReactionEntry } from '@/data/contract/HighlightRecord';
import type { GroupMessage } from '@/data/groups/contract/GroupMessage';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { censorText } from '@/format/words';
import type { MessageAction, Timetoken } from '@/platform/messaging/Messaging';

/** Years ago messages had these fields. */
type Published = Partial<GroupMessage & { response: string; isAnnouncement: boolean }>;

interface Arrived {
  timetoken: Timetoken;
  message: unknown;
  /** Of a message from the channel's history. */
  actions?: readonly MessageAction[];
}

/** A message of the channel as its sender's, whatever it says about that itself. */
export function toChatMessage(
  { timetoken, message, actions = [] }: Arrived,
  sender: PublicUser,
  isAdmin: boolean,
): LoungeMessageRecord {
  const {
    body,
    response,
    messageType = '',
    id,
    firestoreId,
    isHighlight,
    isAnnouncement,
  } = message as Published;
  const entriesOf = (value: string): ReactionEntry[] => actions.filter((action) => action.value === value);
  return {
    ...sender,
    id: firestoreId || id || timetoken,
    firestoreId: firestoreId ?? '',
    type: 'MESSAGE_GLOBAL',
    messageType,
    body: censorText(response || body || ''),
    timeCreated: timetoken,
    timeToken: timetoken,
    reactions: { like: entriesOf('like'), remove: [], reply: entriesOf('reply') },
    replyCount: 0,
    replies: [],
    isHighlight: isAdmin && Boolean(isHighlight || isAnnouncement),
  };
}
