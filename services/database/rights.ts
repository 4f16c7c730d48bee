import type { DatabaseQuery, DocumentData } from '@/platform/database/Database';
import { ServiceError } from '@/platform/ServiceError';
import { collectionOf, collectionPattern, idsOf } from './collectionPattern';
import { isEqual } from './compareValues';
import type { DocumentStore, StoreChange } from './DocumentStore';
import { isOwnUserWrite } from './ownUserWrites';
import type { Write } from './Write';

type Reader = 'everybody' | 'members' | 'owner';

interface Rule {
  read?: Reader;
  write?(write: Write): boolean;
}

const isOwner = ({ uid, ids }: Write) => ids[0] === uid;
const changesOnly = ({ before, after, changed }: Write, fields: readonly string[]) =>
  before !== undefined && after !== undefined && changed.every((field) => fields.includes(field));
const adds = ({ before, after }: Write) => before === undefined && after !== undefined;
const isAuthor = ({ before, uid }: Write) => before?.authorId === uid;
/** Nobody follows somebody who is gone, or across a block. */
const mayFollow = ({ store, ids: [me = '', other = ''], after }: Write) =>
  !after ||
  (me !== other &&
    store.get(`users/${other}`) !== undefined &&
    !store.get(`users/${other}/blocked/${me}`) &&
    !store.get(`users/${me}/blocked/${other}`));
const isStudioAuthor = ({ store, ids, uid }: Write) => store.get(`studios/${ids[0]}`)?.authorId === uid;

/** The song's id becomes a part of paths. */
const namesSong = ({ after }: Write) => !String(after?.currentSongId).includes('/');

const STUDIO_FIELDS = ['isPrivate', 'isFocus', 'journal', 'currentSongId', 'isNotified', 'bio'];

/** By collection, "*" standing for an id. What isn't named here belongs to the services alone. */
const RULES: Record<string, Rule> = {
  users: { read: 'everybody', write: isOwnUserWrite },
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
  'users/*/user_groups': { read: 'members' },
  'users/*/user_metadata': { read: 'owner', write: isOwner },
  'users/*/user_songs': {
    read: 'members',
    write: (write) => isOwner(write) && changesOnly(write, ['playCount', 'isRemoved']),
  },
  'users/*/user_studios_listened': { read: 'owner' },
  'users/*/user_studios_played': { read: 'members' },

  studios: {
    read: 'members',
    write: (write) => isAuthor(write) && changesOnly(write, STUDIO_FIELDS) && namesSong(write),
  },
  'studios/*/listeners': {
    read: 'members',
    write: (write) => write.ids[1] === write.uid && changesOnly(write, ['reaction']),
  },
  'studios/*/studio_feedbacks': { read: 'members' },
  'studios/*/studio_songs': { read: 'members', write: (write) => isStudioAuthor(write) && !!write.after },
  studios_live: { read: 'members' },

  songs: { read: 'members' },
  'songs/*/song_players': { read: 'members' },
  'songs/*/song_posts': { read: 'members' },
  'songs/*/song_questions': { read: 'members' },

  groups: { read: 'everybody' },
  'groups/*/group_members': { read: 'members' },
  'groups/*/group_invites': { read: 'members' },
  'groups/*/group_blocked': { read: 'members' },

  challenges: { read: 'members' },
  'challenges/*/challenge_highlights': { read: 'members' },
  'challenges/*/challenge_members': { read: 'members' },
  'ranks/*/sets/*/set_users': { read: 'members' },

  invitations: { write: adds },
  reports: { write: (write) => adds(write) && write.after?.reporterId === write.uid },
  repairs: { write: adds },
};

const PRIVATE_USER_FIELDS = ['email', 'age', 'pushToken', 'deviceID', 'phone', 'phoneNumber', 'blocklist'];

const refuse = (path: string): never => {
  throw new ServiceError('permission-denied', `Missing or insufficient permissions: ${path}`);
};

const ruleOf = (collection: string): Rule | undefined => RULES[collectionPattern(collection)];

function checkRead(uid: string | null, collection: string, isList: boolean): void {
  const reader = ruleOf(collection)?.read;
  const isAllowed =
    (reader === 'everybody' && !isList) ||
    (reader !== undefined && uid !== null && (reader !== 'owner' || collection.split('/')[1] === uid));
  if (!isAllowed) refuse(collection);
}

/** A user's document as others may see it. */
const toPublicUser = (data: DocumentData): DocumentData =>
  Object.fromEntries(Object.entries(data).filter(([field]) => !PRIVATE_USER_FIELDS.includes(field)));

export const showDocument = (uid: string | null, path: string, data: DocumentData): DocumentData => {
  const [collection, owner, ...deeper] = path.split('/');
  return collection === 'users' && deeper.length === 0 && owner !== uid ? toPublicUser(data) : data;
};

/** The document as the caller may see it. */
export function readDocument(
  store: DocumentStore,
  uid: string | null,
  path: string,
): DocumentData | undefined {
  const data = store.get(path);
  checkRead(uid, collectionOf(path), false);
  return data && showDocument(uid, path, data);
}

/** The query within the caller's rights: private fields can't be searched, and private groups of others don't show. */
export function allowQuery(uid: string | null, query: DatabaseQuery): DatabaseQuery {
  const { collection, where = [], orderBy = [] } = query;
  checkRead(uid, collection, true);
  const fields = [...where, ...orderBy].map(([field]) => field.split('.')[0] ?? '');
  if (collection === 'users' && fields.some((field) => PRIVATE_USER_FIELDS.includes(field)))
    refuse(collection);
  const isOfOthers = collection.split('/')[1] !== uid;
  return /^users\/[^/]+\/user_groups$/.test(collection) && isOfOthers
    ? { ...query, where: [...where, ['isPublic', '==', true]] }
    : query;
}

export function checkWrite(store: DocumentStore, uid: string | null, change: StoreChange): void {
  const { path, before = {}, after = {} } = change;
  const rule = ruleOf(collectionOf(path));
  const changed = [...new Set([...Object.keys(before), ...Object.keys(after)])].filter((field) =>
    field in before && field in after ? !isEqual(before[field], after[field]) : true,
  );
  if (uid === null || !rule?.write?.({ ...change, uid, ids: idsOf(path), changed, store })) refuse(path);
}
