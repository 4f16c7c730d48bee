/*
 * Decides which documents a user may read and change, from one table of rules keyed by collection.
 * `readDocument` and `queryDocuments` both ask `mayRead`, but a condition is tested on the data of
 * a document and on the filters of a query. `checkWrite` takes a change that is planned but not
 * yet stored, finds the fields that differ, checks their types and then asks the rule. What no
 * rule allows is refused with an error.
 */
import { date, type Fields, flag, id, number, oneOf, optional } from '@/data/contract/fields';
import { MESSAGE_FIELDS } from '@/data/contract/messageFields';
import { GROUP_FIELDS } from '@/data/groups/contract/groupFields';
import { LISTENER_FIELDS } from '@/data/studios/contract/StudioListener';
import { STUDIO_FIELDS } from '@/data/studios/contract/studioFields';
import { ALL_INSTRUMENTS } from '@/data/users/contract/instruments';
import { USER_FIELDS } from '@/data/users/contract/userFields';
import { canUseWork } from '@/data/works/contract/privateWorks';
import { SONG_FIELDS } from '@/data/works/contract/songFields';
import type { DatabaseQuery, DocumentData, Filter, QueryPage } from '@/platform/database/Database';
import { ServiceError } from '@/platform/ServiceError';
import { mayChangeChallengeTag, mayWriteHighlight, mayWriteHighlightReply } from '../access/challenges';
import { mayWriteGroupMessage, mayWriteGroupReply } from '../access/groupMessages';
import { isGroupAdmin, mayAnswerGroupInvite, mayWriteGroup, mayWriteGroupMember } from '../access/groups';
import { isInside, mayReadBelow } from '../access/isInside';
import { isBlockBetween, isMember } from '../access/relations';
import { collectionOf, collectionPattern, idsOf } from './collectionPattern';
import { isEqual } from './compareValues';
import type { DocumentStore, StoreChange } from './DocumentStore';
import { isOwnUserWrite } from './ownUserWrites';
import { passes } from './runQuery';
import type { Write } from './Write';

/**
 * "everybody" can read a document whose id they know, even without a session. Only signed-in users, "members", can
 * list a collection.
 */
type Reader = 'everybody' | 'members' | 'insiders' | 'administrators' | 'owner';

/**
 * Without `read` nobody can read the documents through these checks, and without `write` nobody
 * can change them. Without `fields` the types aren't checked, and `write` decides alone.
 */
interface Rule {
  read?: Reader;
  /**
   * Other people's documents must meet one of these conditions, and queries must name it: the hosted database
   * refuses a query that could find a document which its reader may not read. What everybody can read by its id is
   * only left out of lists.
   */
  onlyWhere?(uid: string): readonly Filter[];
  /**
   * Asked only for signed-in users, and after the changed fields have passed. It decides about
   * deletes too, where `after` is missing.
   */
  write?(write: Write): boolean;
  /**
   * The fields that clients change, with their types. Documents that no other client reads may do without.
   */
  fields?: Fields;
}

/**
 * The first id in the path is the owner's: "users/7/blocked/9" belongs to user "7".
 */
const isOwner = ({ uid, ids }: Write) => ids[0] === uid;
/**
 * False for a new document and for a delete, so a rule that requires it allows neither.
 */
const isChange = ({ before, after }: Write) => before !== undefined && after !== undefined;
const adds = ({ before, after }: Write) => before === undefined && after !== undefined;
/** The sender may repeat the write, for example after a lost answer. */
const sends = ({ uid, before, after }: Write, sender: 'authorId' | 'reporterId') =>
  after?.[sender] === uid && (before === undefined || before[sender] === uid);
/**
 * Looks at the state before the write, so nobody becomes the author by writing their own id into
 * the field. It is false for a new document.
 */
const isAuthor = ({ before, uid }: Write) => before?.authorId === uid;
/** People can't follow deleted accounts, or each other if one has blocked the other. */
const mayFollow = ({ store, ids: [me = '', other = ''], after }: Write) =>
  !after || (me !== other && isMember(store, other) && !isBlockBetween(store, me, other));

/**
 * Reads the studio from the store, which doesn't have the changes of this commit yet.
 */
const isStudioAuthor = ({ store, ids, uid }: Write) => store.get(`studios/${ids[0]}`)?.authorId === uid;
/**
 * A song in a studio is looked up in `songs` by the same id. If it is missing there, `canUseWork`
 * gets an empty document.
 */
const isUsableWork = ({ store, ids, uid }: Write) => canUseWork(uid, store.get(`songs/${ids[1]}`) ?? {});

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

const SENT_FIELDS: Fields = { ...MESSAGE_FIELDS, timeCreated: date };
/** Readers prefer a message's `uid` to its `authorId`, which the rules check. So nobody may add one. */
const AUTHORED_FIELDS: Fields = { ...SENT_FIELDS, uid: () => false };

/** Keyed by collection, with "*" for each id. Clients have no access to collections that aren't listed. */
const RULES: Record<string, Rule> = {
  users: {
    read: 'owner',
    write: isOwnUserWrite,
    fields: { ...USER_FIELDS, age: number, createdAt: date, isTeacher: flag },
  },
  users_public: { read: 'everybody' },
  'users/*/blocked': {
    read: 'owner',
    // Nobody can block themselves. Deletes pass as well, so that people can be unblocked.
    write: (write) => isOwner(write) && write.ids[1] !== write.uid,
    fields: { timeCreated: date },
  },
  'users/*/followers': { read: 'members' },
  'users/*/following': {
    read: 'members',
    // `mayFollow` lets every delete pass, so people can still unfollow an account that was deleted
    // or blocked since.
    write: (write) => isOwner(write) && mayFollow(write),
    fields: { timeCreated: date, isAlert: optional(flag) },
  },
  'users/*/friends': { read: 'members' },
  'users/*/invited': { read: 'owner' },
  'users/*/notifications': {
    read: 'owner',
    // The owner can mark a notification, but neither add nor delete one.
    write: (write) => isOwner(write) && isChange(write),
    fields: { isNew: flag, hasAction: flag },
  },
  'users/*/user_activity_notifications': { read: 'owner' },
  'users/*/user_group_invites': { read: 'owner' },
  'users/*/user_groups': { read: 'members', onlyWhere: () => [['isPublic', '==', true]] },
  'users/*/user_journals': { read: 'owner', write: isOwner },
  'users/*/user_metadata': { read: 'owner', write: isOwner },
  'users/*/user_songs': {
    read: 'members',
    write: (write) => isOwner(write) && isChange(write),
    fields: { playCount: number, isRemoved: flag },
  },
  'users/*/user_studios_listened': { read: 'owner' },
  'users/*/user_studios_played': { read: 'members' },

  studios: {
    read: 'insiders',
    write: (write) => isAuthor(write) && isChange(write),
    // A public studio stays public: people who have invited themselves could stay in a private one.
    fields: { ...STUDIO_FIELDS, isPrivate: oneOf([false]) },
  },
  'studios/*/listeners': {
    read: 'insiders',
    // Listeners change only the document under their own id. It must exist already, and they must
    // still be inside the studio.
    write: (write) =>
      write.ids[1] === write.uid &&
      isChange(write) &&
      isInside(write.store, `studios/${write.ids[0]}`, write.uid),
    fields: LISTENER_FIELDS,
  },
  'studios/*/studio_feedbacks': { read: 'insiders' },
  'studios/*/studio_songs': {
    read: 'insiders',
    // The right to use the work is only asked when a song is added. Later changes, such as a new
    // `songIndex`, just need the studio's author. Deletes are refused, and `isRemoved` is there
    // instead.
    write: (write) => isStudioAuthor(write) && (isChange(write) || (adds(write) && isUsableWork(write))),
    fields: { ...SONG_FIELDS, isRemoved: flag, songIndex: number, timeCreated: date },
  },
  studios_live: {
    read: 'members',
    // One of the two is enough. A query that names neither is refused, even if all that it would
    // find were readable.
    onlyWhere: (uid) => [
      ['isPrivate', '==', false],
      ['invites', 'array-contains', uid],
    ],
  },

  songs: { read: 'members' },
  'songs/*/song_players': { read: 'members' },
  'songs/*/song_posts': { read: 'members' },
  'songs/*/song_questions': { read: 'members' },

  groups: {
    read: 'everybody',
    onlyWhere: () => [['isPublic', '==', true]],
    write: mayWriteGroup,
    fields: { ...GROUP_FIELDS, authorId: id, isDeleted: flag },
  },
  'groups/*/group_members': {
    read: 'insiders',
    write: mayWriteGroupMember,
    fields: { isAlert: flag, isStar: flag, hideActivity: flag },
  },
  'groups/*/group_invites': {
    read: 'insiders',
    write: mayAnswerGroupInvite,
    fields: { isAccepted: oneOf([true]), isDenied: oneOf([true]) },
  },
  'groups/*/group_blocked': { read: 'administrators' },
  'groups/*/group_messages': { read: 'insiders', write: mayWriteGroupMessage, fields: SENT_FIELDS },
  'groups/*/group_messages/*/thread_replies': {
    read: 'insiders',
    write: mayWriteGroupReply,
    fields: AUTHORED_FIELDS,
  },

  challenges: { read: 'members' },
  'challenges/*/challenge_highlights': { read: 'members', write: mayWriteHighlight, fields: AUTHORED_FIELDS },
  'challenges/*/challenge_highlights/*/thread_replies': {
    read: 'members',
    write: mayWriteHighlightReply,
    fields: AUTHORED_FIELDS,
  },
  'challenges/*/challenge_members': {
    read: 'members',
    write: mayChangeChallengeTag,
    fields: { tag: oneOf([...ALL_INSTRUMENTS, 'listening']) },
  },
  'ranks/*/sets/*/set_users': { read: 'members' },

  invitations: { write: (write) => adds(write) && paysForCode(write) },
  reports: { write: (write) => sends(write, 'reporterId') },
  repairs: {
    // Senders can't approve their own repair, or change it once it is approved. `sends` needs an
    // `after`, so deletes are refused too.
    write: (write) =>
      sends(write, 'authorId') && write.after?.isApproved === false && !write.before?.isApproved,
  },
};

/**
 * Tells neither which check failed nor whether the document exists.
 */
const refuse = (path: string): never => {
  throw new ServiceError('permission-denied', `Missing or insufficient permissions: ${path}`);
};

const ruleOf = (collection: string): Rule | undefined => RULES[collectionPattern(collection)];

interface Reading {
  collection: string;
  /** Absent for a query. */
  id?: string | undefined;
  /** Whether the document meets a condition, or the query names it. */
  meets(condition: Filter): boolean;
}

/**
 * The order of the tests matters: reading by id for everybody comes before the test for a session,
 * and everything after that can rely on a `uid`.
 */
function mayRead(store: DocumentStore, uid: string | null, { collection, id, meets }: Reading): boolean {
  const { read, onlyWhere } = ruleOf(collection) ?? {};
  // "users/7/blocked" gives the place "users" and the owner "7". A top-level collection has no id
  // in its path, so the document's own id takes that role: the owner of "users/7" is "7". For a
  // query of "users" there is no owner, so a rule for owners refuses it.
  const [place = '', owner = id] = collection.split('/');
  if (read === 'everybody' && id !== undefined) return true;
  if (uid === null) return false;
  if (read === 'owner') return owner === uid;
  if (read === 'administrators') {
    return id === uid || (owner !== undefined && isGroupAdmin(store, owner, uid));
  }
  if (read === 'insiders') {
    // People can read the document under their own id even when they aren't inside, for example
    // user "7" at "groups/5/group_invites/7".
    return id === uid || (owner !== undefined && mayReadBelow(store, `${place}/${owner}`, uid));
  }
  // Reached by "members", and by "everybody" for lists. Owners see all of their own collection,
  // and others need one of the conditions.
  return read !== undefined && (!onlyWhere || owner === uid || onlyWhere(uid).some(meets));
}

export function readDocument(
  store: DocumentStore,
  uid: string | null,
  path: string,
): DocumentData | undefined {
  const data = store.get(path);
  // A missing document meets no condition, so other people get the same refusal for it as for a
  // private one.
  const meets = (condition: Filter) => data !== undefined && passes({ data }, condition);
  if (!mayRead(store, uid, { collection: collectionOf(path), id: idsOf(path).at(-1), meets })) refuse(path);
  return data;
}

export function queryDocuments(store: DocumentStore, uid: string | null, query: DatabaseQuery): QueryPage {
  const { collection, where = [] } = query;
  // The filter must be the same in field, operator and value: ['isPublic', '==', true] counts, but
  // ['isPublic', 'in', [true]] doesn't.
  const meets = (condition: Filter) => where.some((filter) => isEqual(filter, condition));
  if (!mayRead(store, uid, { collection, meets })) refuse(collection);
  return store.query(query);
}

/**
 * Returns normally if the change is allowed, and throws otherwise. It has to run before the change
 * is stored, since the rules look up related documents as they were.
 */
export function checkWrite(
  store: DocumentStore,
  uid: string | null,
  change: StoreChange,
  together: readonly StoreChange[] = [change],
): void {
  const { path, before = {}, after = {} } = change;
  const rule = ruleOf(collectionOf(path));
  // Finds top-level fields that were added, removed or given another value. An update of "a.b"
  // shows up as a change of "a", whose whole new value is then checked.
  const changed = [...new Set([...Object.keys(before), ...Object.keys(after)])].filter((field) =>
    field in before && field in after ? !isEqual(before[field], after[field]) : true,
  );
  const areExpected = changed.every((field) => {
    // A delete leaves no values to check, so the rule's `write` decides alone.
    if (!rule?.fields || !change.after) return true;
    // A listed field must have its type, and a removed one is checked as undefined, which only
    // optional types accept. A field that isn't listed can't be added or changed, but it may
    // disappear.
    return Object.hasOwn(rule.fields, field) ? rule.fields[field]?.(after[field]) : !(field in after);
  });
  // A collection without a rule, or a rule without `write`, gives undefined here and is refused
  // like a false answer. A write that changes no field still needs the rule's consent.
  if (
    uid === null ||
    !areExpected ||
    !rule?.write?.({ ...change, uid, ids: idsOf(path), changed, store, together })
  ) {
    refuse(path);
  }
}
