/*
 * Answers how two people stand to each other from documents below `users/`. A follow or block is
 * stored under the person who made it, with the other's uid as its id, so its existence is the
 * answer.
 */
import type { FollowStats } from '@/data/users/contract/PublicUser';
import type { DocumentStore } from '../database/DocumentStore';
import type { StoredUser } from '../records';

/** Deleted accounts are left out of all lists. */
export function isMember(store: DocumentStore, uid: string): boolean {
  const user = store.get<StoredUser>(`users/${uid}`);
  return user !== undefined && !user.isDeleted;
}

export const hasBlocked = (store: DocumentStore, uid: string, other: string): boolean =>
  store.get(`users/${uid}/blocked/${other}`) !== undefined;

/**
 * Symmetric, whereas `hasBlocked` only looks at blocks made by its first person.
 */
export const isBlockBetween = (store: DocumentStore, one: string, other: string): boolean =>
  hasBlocked(store, one, other) || hasBlocked(store, other, one);

export function getRelation(store: DocumentStore, me: string, other: string): FollowStats {
  // A follow with `isAlert: false` stays silent even if `isFriendEnabled` is true, since `??` only
  // replaces a missing choice.
  const following = store.get<{ isAlert?: boolean }>(`users/${me}/following/${other}`);
  // The switch for all studio alerts decides where the user hasn't chosen for this person.
  const isAlert = following && (following.isAlert ?? store.get<StoredUser>(`users/${me}`)?.isFriendEnabled);
  return {
    isFollowing: following !== undefined,
    isFollower: store.get(`users/${other}/following/${me}`) !== undefined,
    isBlocked: hasBlocked(store, me, other),
    isAlert: isAlert ?? false,
    ...(hasBlocked(store, other, me) && { isRedacted: true }),
  };
}
