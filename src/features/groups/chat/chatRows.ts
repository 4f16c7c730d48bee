import { VirelAdminName, VirelAdminUid } from '@/base/systemAccount';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { messageTime } from '@/features/chat/public/messageText';
import { IMG_SYSTEM } from '@/theme/IMG_SYSTEM';

function welcome(id: string, body: string): LoungeMessageRecord {
  const now = `${Date.now()}0000`;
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

const dayOf = (message: LoungeMessageRecord) => messageTime(message)?.toDateString();

/** Compares a row with the one above: whether a new day begins and, if not, who sent that one. */
export function getNeighbourhood(rows: readonly LoungeMessageRecord[], index: number) {
  const row = rows[index];
  const above = rows[index + 1];
  const isNewDay = index > 0 && !!row && !!above && dayOf(row) !== dayOf(above);
  return { isNewDay, prevUser: index > 0 && above && !isNewDay ? above.uid : '' };
}

export const countUnread = (messages: readonly LoungeMessageRecord[], lastTimeOpened: number): number =>
  messages.filter((message) => (messageTime(message)?.getTime() ?? 0) > lastTimeOpened).length;
