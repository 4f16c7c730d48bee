/*
 * Turns the chats of the seed groups into documents. getMessages puts any earlier talk, parsed by
 * readTalk, before the messages listed with the group, and the rest relies on that order for ids
 * and for the last message. makeChatDocuments then writes each message, with its reactions from
 * toReactions and its thread from makeReplies. Times are kept as hours before now until a document
 * is built.
 */
import type { LoungeMessageType } from '@/data/contract/HighlightRecord';
import { type GroupMessage, toStoredMessage } from '@/data/groups/contract/GroupMessage';
import { toTimetoken } from '@/format/dates';
import { DAY, HOUR, MINUTE } from '@/format/durations';
import type { DocumentData } from '@/platform/database/Database';
import { createRandom } from '../random';
import { BOW_TALK } from './bowTalk';
import type { SeedGroup, SeedMessage } from './groups';
import { MEMBERS, PEOPLE, toPortraitAddress } from './people';
import type { Documents } from './SeedData';

/**
 * The groups are the reply mark, the uid in lower-case letters, the highlight mark and the body. A
 * line that doesn't match leaves them all unset, which is how readTalk recognises its day lines.
 */
const LINE = /^(> )?([a-z]+): (!)?(.+)$/;

/** Parses a text in the format of `BOW_TALK`. */
export function readTalk(text: string, name: string): SeedMessage[] {
  const random = createRandom(name);
  const messages: SeedMessage[] = [];
  let hoursAgo = 0;
  for (const line of text.trim().split('\n')) {
    const [, isReply, uid = '', isHighlight, body = ''] = LINE.exec(line) ?? [];
    const last = messages.at(-1);
    // A reply joins the message before it. Without one, the line falls through and becomes a
    // message of its own.
    if (isReply && last) {
      last.replies = [...(last.replies ?? []), { uid, body }];
    } else if (body) {
      // Each message comes a few minutes after the previous one, so the talk moves towards the
      // present.
      hoursAgo -= random.between(1, 9) / 60;
      // Likes come from members who speak in this talk themselves, without the author of the
      // message.
      const others = MEMBERS.map((member) => member.uid).filter(
        (other) => other !== uid && text.includes(`${other}: `),
      );
      const likes = random.isLikely(0.4) ? random.sample(others, random.between(1, 4)) : [];
      messages.push({ uid, body, hoursAgo, likes, ...(isHighlight && { isHighlight: true }) });
    } else if (line) {
      // A line with just a number sets the clock to that many days ago: "3" becomes 72 hours, and
      // a message 6 minutes later gets 71.9.
      hoursAgo = (Number(line) * DAY) / HOUR;
    }
  }
  return messages;
}

/**
 * Talk that goes before a group's own messages, by group id. It has to end before the first of
 * those, or the messages are no longer oldest first.
 */
const EARLIER: Readonly<Record<string, string>> = { 'bow-and-beyond': BOW_TALK };

/** All messages of a group, oldest first. */
const getMessages = ({ id, messages }: SeedGroup): readonly SeedMessage[] => [
  ...readTalk(EARLIER[id] ?? '', id),
  ...messages,
];

/** "[attic] Look!" is a picture with a text. */
export function readBody(body: string): { body: string; messageType: LoungeMessageType } {
  const [, picture, text] = /^\[(.+)\] ?(.*)$/.exec(body) ?? [];
  if (!picture) return { body, messageType: body.includes('https://') ? 'LINK' : 'TEXT' };
  const address = `/pictures/groups/${picture}.svg`;
  // The address and the text share one string with a space between: "[attic] Look!" becomes
  // "/pictures/groups/attic.svg Look!". With "[attic]" alone the text is empty, and the address is
  // the whole body.
  return text
    ? { body: `${address} ${text}`, messageType: 'IMAGETEXT' }
    : { body: address, messageType: 'IMAGE' };
}

function getSender(uid: string) {
  const person = PEOPLE.find((candidate) => candidate.uid === uid);
  // A misspelt uid stops the seeding here instead of producing a message without a name.
  if (!person) throw new Error(`Nobody is called "${uid}"`);
  return { ...person, avatarUrl: toPortraitAddress(uid) };
}

/** Empty if nobody has written yet. */
export function getLastMessageTime(group: SeedGroup, now: Date): DocumentData {
  const last = getMessages(group).at(-1);
  // The field is left out rather than set to a blank value, so that makeGroupDocuments can supply
  // a fallback of its own.
  return last ? { lastMessageTime: new Date(now.getTime() - last.hoursAgo * HOUR) } : {};
}

/**
 * The count includes every reply, but the portraits are distinct and limited to three. Replies by
 * A, B, C, D and A again give a count of 5 and the portraits of B, C and D.
 */
export const toReactions = ({ likes = [], replies = [] }: SeedMessage): DocumentData => ({
  replyCount: replies.length,
  replies: [...new Set(replies.map(({ uid }) => toPortraitAddress(uid)))].slice(-3),
  reactions: { like: likes.map((uuid) => ({ uuid, actionTimetoken: '' })), remove: [], reply: [] },
});

/**
 * Replies have no times of their own: they follow the message at intervals of 25 minutes, so the
 * third comes 75 minutes after it. Their ids extend the last segment of the path. Fields from
 * getMore can replace those listed before it, but not the time or the reactions.
 */
export function makeReplies(
  path: string,
  { replies = [] }: SeedMessage,
  timeAnswered: Date,
  getMore: (uid: string) => DocumentData = () => ({}),
): Documents {
  const id = path.split('/').at(-1);
  return Object.fromEntries(
    replies.map(({ uid, body }, index) => {
      const { name, avatarUrl, isTeacher = false } = getSender(uid);
      const reply = {
        type: 'MESSAGE_GLOBAL',
        messageType: 'TEXT',
        body,
        isRemoved: false,
        isTeacher,
        authorId: uid,
        authorName: name,
        authorAvatarUrl: avatarUrl,
        ...getMore(uid),
        timeCreated: new Date(timeAnswered.getTime() + (index + 1) * 25 * MINUTE),
        reactions: { like: [], remove: [] },
      };
      return [`${path}/thread_replies/${id}-${index + 1}`, reply];
    }),
  );
}

/** Messages are stored twice, as in the real app: as documents of the group, and in the history of its channel. */
export function makeChatDocuments(group: SeedGroup, now: Date): Documents {
  const documents: Documents = {};
  const isAdmin = (uid: string) => group.members.indexOf(uid) < 2;

  for (const [index, message] of getMessages(group).entries()) {
    const { uid, hoursAgo, isHighlight = false } = message;
    // Numbered by position, so adding a message in the middle shifts the ids of those after it.
    const firestoreId = `${group.id}-${index + 1}`;
    const { name, avatarUrl, isTeacher, isFellow } = getSender(uid);
    const timeToken = toTimetoken(now.getTime() - hoursAgo * HOUR);
    const said: GroupMessage = {
      type: 'MESSAGE_GLOBAL',
      id: firestoreId,
      firestoreId,
      isHighlight,
      uid,
      name,
      avatarUrl,
      ...readBody(message.body),
    };
    const path = `groups/${group.id}/group_messages/${firestoreId}`;
    const stored = toStoredMessage(said, timeToken, { isTeacher, isFellow });
    // The time token is the key in the channel's history, so two messages of one group need
    // different times or the second replaces the first.
    documents[`channels/group.${group.id}/messages/${timeToken}`] = { uuid: uid, message: said, actions: [] };
    documents[path] = { ...stored, ...toReactions(message) };
    Object.assign(
      documents,
      makeReplies(path, message, stored.timeCreated, (replier) => ({ isAdmin: isAdmin(replier) })),
    );
  }
  return documents;
}
