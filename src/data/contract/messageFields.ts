import { date, either, type Fields, flag, id, LONGEST, list, map, optional, text } from './fields';

const reactions = optional(list(map({ uuid: id, actionTimetoken: text(), value: optional(text()) })));

/** The fields of messages, highlights and replies, published or stored, with the types that readers expect. */
export const MESSAGE_FIELDS: Fields = {
  type: text(),
  messageType: text(),
  body: text(LONGEST.message),
  id: text(),
  firestoreId: text(),
  uid: id,
  authorId: id,
  name: text(),
  authorName: text(),
  avatarUrl: text(LONGEST.address),
  authorAvatarUrl: text(LONGEST.address),
  isTeacher: flag,
  isFellow: flag,
  isAdmin: flag,
  isHighlight: flag,
  isRemoved: flag,
  /** Very old messages have the time of their channel. */
  timeCreated: either(date, text()),
  timeToken: text(),
  /** Before `body` and `isHighlight`. */
  response: text(LONGEST.message),
  isAnnouncement: flag,
  reactions: map({ like: reactions, remove: reactions, reply: reactions }),
};
