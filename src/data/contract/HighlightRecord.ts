import type { PublicUser } from '@/data/users/contract/PublicUser';
import { censorText } from '@/format/words';
import type { DocumentData } from '@/platform/database/Database';
import type { Timetoken } from '@/platform/messaging/Messaging';
import type { Stored } from './Stored';

export interface ReactionEntry {
  uuid: string;
  /** Empty for a reaction that was only written to the document. */
  actionTimetoken: Timetoken;
  value?: string;
}

export type Reactions = Record<'like' | 'remove' | 'reply', ReactionEntry[]>;

/**
 * What the body of a message is. A picture is its address; one with a text is the address, a blank and the text.
 * The system's lines have no sender.
 */
export type LoungeMessageType = 'TEXT' | 'LINK' | 'IMAGE' | 'IMAGETEXT' | 'SYSTEM';

/** A stored chat message, in the shape of a live one: a group's, a challenge's highlight, or a reply to either. */
export interface HighlightRecord {
  id: string;
  /** The message's document; readers of replies put the answered message's here. */
  firestoreId: string;
  type: 'MESSAGE_GLOBAL';
  /** A `LoungeMessageType`, unless the message is older than they are. */
  messageType: string;
  body: string;
  uid: string;
  isAdmin?: boolean;
  timeCreated: Timetoken;
  /** Names the message on its channel. */
  timeToken: Timetoken;
  reactions: Reactions;
  replyCount: number;
  /** Pictures of people who answered. */
  replies: string[];
  isHighlight: boolean;
}

/** A message with its sender, as the chats show it. */
export type LoungeMessageRecord = HighlightRecord &
  PublicUser & {
    /** Stands in the thread of the message that `firestoreId` names. */
    isReply?: boolean;
    /** Only this device shows it. */
    isPrivate?: boolean;
    /** Its sender is still being looked up. */
    isSenderPending?: boolean;
  };

type StoredHighlight = Stored<
  Omit<HighlightRecord, 'timeCreated' | 'reactions'> & {
    authorId: string;
    timeCreated: Date | Timetoken;
    reactions: Partial<Reactions>;
  }
>;

const toTimetoken = (time: Date | Timetoken): Timetoken =>
  typeof time === 'string' ? time : `${time.getTime()}0000`;

export function highlightConverter(data: DocumentData, id: string): HighlightRecord {
  const highlight = data as StoredHighlight;
  const timeCreated = toTimetoken(highlight.timeCreated ?? new Date());
  return {
    id,
    firestoreId: id,
    type: 'MESSAGE_GLOBAL',
    messageType: highlight.messageType ?? '',
    body: censorText(highlight.body ?? ''),
    uid: highlight.uid ?? highlight.authorId ?? '',
    isAdmin: highlight.isAdmin ?? undefined,
    timeCreated,
    timeToken: highlight.timeToken ?? timeCreated,
    reactions: { like: [], remove: [], reply: [], ...highlight.reactions },
    replyCount: highlight.replyCount ?? 0,
    replies: highlight.replies ?? [],
    isHighlight: highlight.isHighlight ?? false,
  };
}
