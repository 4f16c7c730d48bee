import { censorText } from '@/data/format/censorText';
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

/** A stored chat message, in the shape of a live one: a group's, a challenge's highlight, or a reply to either. */
export interface HighlightRecord {
  id: string;
  /** The message's document; readers of replies put the answered message's here. */
  firestoreId: string;
  type: 'MESSAGE_GLOBAL';
  /** Text, link, picture, picture with text, or a line of the system. */
  messageType: string;
  body: string;
  uid: string;
  isAdmin?: boolean;
  timeCreated: Timetoken;
  reactions: Reactions;
  replyCount: number;
  replies: unknown[];
  isHighlight: boolean;
}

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
  return {
    id,
    firestoreId: id,
    type: 'MESSAGE_GLOBAL',
    messageType: highlight.messageType ?? '',
    body: censorText(highlight.body ?? ''),
    uid: highlight.uid ?? highlight.authorId ?? '',
    isAdmin: highlight.isAdmin ?? undefined,
    timeCreated: toTimetoken(highlight.timeCreated ?? new Date()),
    reactions: { like: [], remove: [], reply: [], ...highlight.reactions },
    replyCount: highlight.replyCount ?? 0,
    replies: highlight.replies ?? [],
    isHighlight: highlight.isHighlight ?? false,
  };
}
