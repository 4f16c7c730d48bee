import { VirelAdminName, VirelAdminUid } from '@/base/systemAccount';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { messageTime } from '@/features/chat/public/messageText';
import { getIsOnSameDay, toTimetoken } from '@/format/dates';
import type { Timetoken } from '@/platform/messaging/Messaging';
import { IMG_SYSTEM } from '@/theme/pictures';

function welcome(id: string, body: string): LoungeMessageRecord {
  const now = toTimetoken(Date.now());
  return {
    id,
    firestoreId: '',
    body,
    name: VirelAdminName,
    uid: VirelAdminUid,
    avatarUrl: IMG_SYSTEM.VirelAvatar,
    isTeacher: false,
    isPrivate: true,
    isHighlight: false,
    type: 'MESSAGE_GLOBAL',
    messageType: 'TEXT',
    reactions: { like: [], remove: [], reply: [] },
    replyCount: 0,
    replies: [],
    timeCreated: now,
    timeToken: now,
  };
}

const GREETING = welcome(
  'welcome2',
  'Welcome to your new group! \n\nGet started by inviting members and sharing a welcome message below.',
);
const HIGHLIGHT_PROMPT = welcome(
  'welcome3',
  'Make your message stand out by turning it into a Highlight. Long-press on your message above to try it out.',
);

/** Newest first. Admins of a group with at most one message also get a tip. */
export function getChatRows(
  messages: readonly LoungeMessageRecord[],
  isAdmin: boolean,
): readonly LoungeMessageRecord[] {
  const [only, second] = messages;
  if (isAdmin && !only) return [GREETING];
  if (isAdmin && only && !second && !only.isHighlight) return [HIGHLIGHT_PROMPT, only];
  return messages;
}

/** Compares a row with the one above: whether a new day begins and, if not, who sent that one. */
export function getNeighbourhood(rows: readonly LoungeMessageRecord[], index: number) {
  const row = rows[index];
  const above = rows[index + 1];
  const [sent, sentAbove] = [row && messageTime(row), above && messageTime(above)];
  const isNewDay = index > 0 && !!sent && !!sentAbove && !getIsOnSameDay(sent, sentAbove);
  return { isNewDay, prevUser: index > 0 && above && !isNewDay ? above.uid : '' };
}

export interface Visit {
  /** When the chat was last left, in milliseconds. */
  readUntil: number;
  /** The messages in this range arrived while the user was looking at the chat. */
  arrivals?: { after: Timetoken; until: Timetoken };
}

/** The messages of others that the user hasn't read. */
export const findUnread = (
  messages: readonly LoungeMessageRecord[],
  visit: Visit | undefined,
  uid: string,
): LoungeMessageRecord[] =>
  messages.filter((message) => {
    const time = messageTime(message)?.getTime() ?? 0;
    if (!visit || message.uid === uid || time <= visit.readUntil) return false;
    const { after = '', until = '' } = visit.arrivals ?? {};
    return message.timeToken <= after || message.timeToken > until;
  });
