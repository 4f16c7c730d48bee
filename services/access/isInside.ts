import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import type { DocumentStore } from '../database/DocumentStore';
import type { StoredStudio } from '../records';
import { hasBlocked } from './relations';

interface Place {
  isInside(store: DocumentStore, id: string, uid: string): boolean;
  /** Whether people outside may read the documents below this one too. It gives them no other access. */
  isOpenTo?(store: DocumentStore, id: string, uid: string): boolean;
}

const PLACES: Readonly<Record<string, Place>> = {
  studios: {
    isInside(store, id, uid) {
      // Every player has a demo studio of their own, which is never stored.
      if (id === `${STUDIO_DEMO_ID}-${uid}`) return true;
      const studio = store.get<StoredStudio>(`studios/${id}`);
      if (!studio) return false;
      const { authorId, isPrivate, invites = [] } = studio;
      if (authorId === uid) return true;
      if (hasBlocked(store, authorId, uid)) return false;
      return !isPrivate || invites.includes(uid) || !!store.get(`studios/${id}/listeners/${uid}`);
    },
    // The demo's page queries these lists too, and they are always empty.
    isOpenTo: (_store, id) => id === STUDIO_DEMO_ID,
  },
  groups: {
    isInside: (store, id, uid) => !!store.get(`groups/${id}/group_members/${uid}`),
    isOpenTo(store, id, uid) {
      const { isPublic, isDeleted } = store.get(`groups/${id}`) ?? {};
      return isPublic === true && !isDeleted && !store.get(`groups/${id}/group_blocked/${uid}`);
    },
  },
  /** A chatroom has the id of its quest team. */
  chatrooms: {
    isInside: (store, id, uid) => !!store.get(`quest_teams/${id}/chat_members/${uid}`),
  },
};

const findPlace = (path: string): { place?: Place; id: string } => {
  const [collection = '', id = '', ...deeper] = path.split('/');
  const isPlace = deeper.length === 0 && Object.hasOwn(PLACES, collection);
  return { id, ...(isPlace && { place: PLACES[collection] }) };
};

/**
 * Whether the user may be inside a studio, group or chatroom, given by its path ("studios/abc"). This covers
 * subscribing to its channels, reading their history, publishing, hearing the sound and using boosts. Every
 * access check goes through here.
 */
export function isInside(store: DocumentStore, path: string, uid: string | null): boolean {
  const { place, id } = findPlace(path);
  return uid !== null && (place?.isInside(store, id, uid) ?? false);
}

/** Whether the user may read the documents below this one. */
export function mayReadBelow(store: DocumentStore, path: string, uid: string): boolean {
  const { place, id } = findPlace(path);
  return isInside(store, path, uid) || (place?.isOpenTo?.(store, id, uid) ?? false);
}
