import type { DatabaseQuery, DocumentData, QueryPage } from '@/platform/database/Database';
import { documentPath } from '@/platform/database/documentPath';
import { ServiceError } from '@/platform/ServiceError';
import { mayChangeChallengeTag, mayWriteHighlight, mayWriteHighlightReply } from '../access/challenges';
import { mayWriteGroupMessage, mayWriteGroupReply } from '../access/groupMessages';
import { mayAnswerGroupInvite, mayWriteGroup, mayWriteGroupMember } from '../access/groups';
import { isInside, mayReadBelow } from '../access/isInside';
import { canUseWork } from '../access/works';
import { collectionOf, collectionPattern, idsOf } from './collectionPattern';
import { isEqual } from './compareValues';
import type { DocumentStore, StoreChange } from './DocumentStore';
import { isOwnUserWrite } from './ownUserWrites';
import { runQuery } from './runQuery';
import type { Write } from './Write';

/** "everybody" can read a document without a session, but not list a collection. "members" are all signed-in users. */
type Reader = 'everybody' | 'members' | 'insiders' | 'owner';

interface Reading {
  uid: string | null;
  ids: readonly string[];
  data: DocumentData;
  store: DocumentStore;
}

interface Rule {
  read?: Reader;
  /** Returns the part of the document that the reader may see. `undefined` hides it, in lists too. */
  show?(reading: Reading): DocumentData | undefined;
  /** Whether lists include the document too, not only readers who know its path. True by default. */
  isListed?(reading: Reading): boolean;
  write?(write: Write): boolean;
}

const isOwner = ({ uid, ids }: Write) => ids[0] === uid;
const changesOnly = ({ before, after, changed }: Write, fields: readonly string[]) =>
  before !== undefined && after !== undefined && changed.every((field) => fields.includes(field));
const adds = ({ before, after }: Write) => before === undefined && after !== undefined;
/** The sender may repeat the write, for example after a lost answer. */
const sends = ({ uid, before, after }: Write, sender: 'authorId' | 'reporterId') =>
  after?.[sender] === uid && (before === undefined || before[sender] === uid);
const isAuthor = ({ before, uid }: Write) => before?.authorId === uid;
/** People can't follow deleted accounts, or each other if one has blocked the other. */
const mayFollow = ({ store, ids: [me = '', other = ''], after }: Write) =>
  !after ||
  (me !== other &&
    store.get(`users/${other}`) !== undefined &&
    !store.get(`users/${other}`)?.isDeleted &&
    !store.get(`users/${other}/blocked/${me}`) &&
    !store.get(`users/${me}/blocked/${other}`));

const PRIVATE_USER_FIELDS = ['email', 'age', 'pushToken', 'deviceID', 'phone', 'phoneNumber', 'blocklist'];
/** What people see of a studio that they can't enter. */
const STUDIO_SIGN = [
  ...['authorId', 'tag', 'isPrivate', 'isPerformance', 'isStarted', 'isEnded'],
  ...['timeCreated', 'timeEnded'],
];

const pick = (data: DocumentData, isShown: (field: string) => boolean): DocumentData =>
  Object.fromEntries(Object.entries(data).filter(([field]) => isShown(field)));

const showUser = ({ uid, ids, data }: Reading) =>
  ids[0] === uid ? data : pick(data, (field) => !PRIVATE_USER_FIELDS.includes(field));

const isInStudio = ({ store, uid, ids }: Reading) => isInside(store, `studios/${ids[0]}`, uid);

function showStudio(reading: Reading): DocumentData {
  const { uid, data } = reading;
  if (data.authorId === uid) return data;
  return isInStudio(reading)
    ? pick(data, (field) => field !== 'journal')
    : pick(data, (field) => STUDIO_SIGN.includes(field));
}

/** Only people who may read the group's messages see the latest one. */
function showGroup({ store, uid, ids: [id], data }: Reading): DocumentData | undefined {
  if (uid !== null && store.get(`groups/${id}/group_blocked/${uid}`)) return undefined;
  return uid !== null && mayReadBelow(store, `groups/${id}`, uid)
    ? data
    : pick(data, (field) => !['lastMessage', 'lastMessageTime'].includes(field));
}

/**
 * A member's own list holds copies of groups. Other people see the public ones, with the same fields as the
 * group itself.
 */
function showUserGroup({ ids: [owner, id = ''], ...reading }: Reading): DocumentData | undefined {
  if (owner === reading.uid) return reading.data;
  return reading.data.isPublic === true ? showGroup({ ...reading, ids: [id] }) : undefined;
}

const isStudioAuthor = ({ store, ids, uid }: Write) => store.get(`studios/${ids[0]}`)?.authorId === uid;

/** The song's id is used in paths, so it must not contain a slash. */
const namesSong = ({ after }: Write) => !String(after?.currentSongId).includes('/');

/** An invite code uses up an invitation, and both must be written together. */
const paysForCode = ({ uid, after, together }: Write) =>
  after?.author === `users/${uid}` &&
  after.isAccepted === false &&
  together.filter(({ path }) => collectionOf(path) === 'invitations').length === 1 &&
  together.some(
    (other) =>
      other.path === `users/${uid}` &&
      Number(other.after?.invitations) === Number(other.before?.invitations) - 1,
  );

const STUDIO_FIELDS = ['isPrivate', 'isFocus', 'journal', 'currentSongId', 'isNotified', 'bio'];

/** Keyed by collection, with "*" for each id. Clients have no access to collections that aren't listed. */
const RULES: Record<string, Rule> = {
  users: { read: 'everybody', show: showUser, write: isOwnUserWrite },
  'users/*/blocked': { read: 'owner', write: (write) => isOwner(write) && write.ids[1] !== write.uid },
  'users/*/followers': { read: 'members' },
  'users/*/following': { read: 'members', write: (write) => isOwner(write) && mayFollow(write) },
  'users/*/friends': { read: 'members' },
  'users/*/invited': { read: 'owner' },
  'users/*/notifications': {
    read: 'owner',
    write: (write) => isOwner(write) && changesOnly(write, ['isNew', 'hasAction']),
  },
  'users/*/user_activity_notifications': { read: 'owner' },
  'users/*/user_group_invites': { read: 'owner' },
  'users/*/user_groups': { read: 'members', show: showUserGroup },
  'users/*/user_metadata': { read: 'owner', write: isOwner },
  'users/*/user_songs': {
    read: 'members',
    write: (write) => isOwner(write) && changesOnly(write, ['playCount', 'isRemoved']),
  },
  'users/*/user_studios_listened': { read: 'owner' },
  'users/*/user_studios_played': {
    read: 'members',
    show: ({ store, uid, ids: [player, id], data }) =>
      player === uid || isInside(store, `studios/${id}`, uid) ? data : pick(data, (field) => field !== 'bio'),
  },

  studios: {
    read: 'members',
    show: showStudio,
    isListed: isInStudio,
    write: (write) => isAuthor(write) && changesOnly(write, STUDIO_FIELDS) && namesSong(write),
  },
  'studios/*/listeners': {
    read: 'insiders',
    write: (write) =>
      write.ids[1] === write.uid &&
      changesOnly(write, ['reaction']) &&
      isInside(write.store, `studios/${write.ids[0]}`, write.uid),
  },
  'studios/*/studio_feedbacks': { read: 'insiders' },
  'studios/*/studio_songs': { read: 'insiders', write: (write) => isStudioAuthor(write) && !!write.after },
  studios_live: {
    read: 'members',
    show: (reading) => (isInStudio(reading) ? reading.data : undefined),
  },

  songs: { read: 'members', isListed: ({ uid, data }) => canUseWork(uid, data) },
  'songs/*/song_players': { read: 'members' },
  'songs/*/song_posts': { read: 'members' },
  'songs/*/song_questions': { read: 'members' },

  groups: {
    read: 'everybody',
    show: showGroup,
    isListed: ({ data }) => !data.isDeleted,
    write: mayWriteGroup,
  },
  'groups/*/group_members': { read: 'insiders', write: mayWriteGroupMember },
  'groups/*/group_invites': { read: 'insiders', write: mayAnswerGroupInvite },
  'groups/*/group_blocked': { read: 'insiders' },
  'groups/*/group_messages': { read: 'insiders', write: mayWriteGroupMessage },
  'groups/*/group_messages/*/thread_replies': { read: 'insiders', write: mayWriteGroupReply },

  challenges: { read: 'members' },
  'challenges/*/challenge_highlights': { read: 'members', write: mayWriteHighlight },
  'challenges/*/challenge_highlights/*/thread_replies': { read: 'members', write: mayWriteHighlightReply },
  'challenges/*/challenge_members': { read: 'members', write: mayChangeChallengeTag },
  'ranks/*/sets/*/set_users': { read: 'members' },

  invitations: { write: (write) => adds(write) && paysForCode(write) },
  reports: { write: (write) => sends(write, 'reporterId') },
  repairs: {
    write: (write) =>
      sends(write, 'authorId') && write.after?.isApproved === false && !write.before?.isApproved,
  },
};

const refuse = (path: string): never => {
  throw new ServiceError('permission-denied', `Missing or insufficient permissions: ${path}`);
};

const ruleOf = (collection: string): Rule | undefined => RULES[collectionPattern(collection)];

/** Without an id, checks access to the whole collection. */
function mayRead(store: DocumentStore, uid: string | null, collection: string, id?: string): boolean {
  const reader = ruleOf(collection)?.read;
  const [place = '', owner = ''] = collection.split('/');
  if (uid === null) return reader === 'everybody' && id !== undefined;
  if (reader === 'owner') return owner === uid;
  if (reader === 'insiders') return id === uid || mayReadBelow(store, `${place}/${owner}`, uid);
  return reader !== undefined;
}

/** The document as the caller may see it, or undefined if it is missing or hidden. */
export function showDocument(
  store: DocumentStore,
  uid: string | null,
  path: string,
): DocumentData | undefined {
  const data = store.get(path);
  const show = ruleOf(collectionOf(path))?.show;
  return data && show ? show({ store, uid, ids: idsOf(path), data }) : data;
}

export function readDocument(
  store: DocumentStore,
  uid: string | null,
  path: string,
): DocumentData | undefined {
  const isStored = store.get(path) !== undefined;
  const shown = showDocument(store, uid, path);
  const isHidden = isStored && !shown;
  if (isHidden || !mayRead(store, uid, collectionOf(path), idsOf(path).at(-1))) refuse(path);
  return shown;
}

/** Filters run on what the caller may see, so that they can't reveal hidden fields. */
export function queryDocuments(store: DocumentStore, uid: string | null, query: DatabaseQuery): QueryPage {
  documentPath(...query.collection.split('/'));
  if (!mayRead(store, uid, query.collection)) refuse(query.collection);
  const { isListed = () => true } = ruleOf(query.collection) ?? {};
  const documents = store.all(query.collection).flatMap((document) => {
    const data = showDocument(store, uid, document.path);
    const ids = idsOf(document.path);
    return data && isListed({ store, uid, ids, data }) ? [{ ...document, data }] : [];
  });
  return runQuery(documents, query);
}

export function checkWrite(
  store: DocumentStore,
  uid: string | null,
  change: StoreChange,
  together: readonly StoreChange[] = [change],
): void {
  const { path, before = {}, after = {} } = change;
  const rule = ruleOf(collectionOf(path));
  const changed = [...new Set([...Object.keys(before), ...Object.keys(after)])].filter((field) =>
    field in before && field in after ? !isEqual(before[field], after[field]) : true,
  );
  if (uid === null || !rule?.write?.({ ...change, uid, ids: idsOf(path), changed, store, together }))
    refuse(path);
}
