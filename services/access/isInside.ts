import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import type { DocumentStore } from '../database/DocumentStore';
import type { StoredStudio } from '../records';

interface Place {
  isInside(store: DocumentStore, id: string, uid: string): boolean;
  /** Where those outside read the documents below as well, though nothing else. */
  isOpenTo?(store: DocumentStore, id: string, uid: string): boolean;
}

/** By collection: the places that its documents stand for. */
const PLACES: Readonly<Record<string, Place>> = {
  studios: {
    isInside(store, id, uid) {
      // everybody plays a demo of their own, which is stored nowhere
      if (id === `${STUDIO_DEMO_ID}-${uid}`) return true;
      const studio = store.get<StoredStudio>(`studios/${id}`);
      if (!studio) return false;
      const { authorId, isPrivate, invites = [] } = studio;
      if (authorId === uid) return true;
      if (store.get(`users/${authorId}/blocked/${uid}`)) return false;
      return !isPrivate || invites.includes(uid) || !!store.get(`studios/${id}/listeners/${uid}`);
    },
    // its page asks for its lists, which are empty
    isOpenTo: (_store, id) => id === STUDIO_DEMO_ID,
  },
  groups: {
    isInside: (store, id, uid) => !!store.get(`groups/${id}/group_members/${uid}`),
    isOpenTo: (store, id, uid) =>
      store.get(`groups/${id}`)?.isPublic === true && !store.get(`groups/${id}/group_blocked/${uid}`),
  },
  /** Each is a quest team's and has its id. */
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
 * Who may be inside a studio, a group or a chatroom, named by its document ("studios/abc"): follow and read its
 * channels, publish and act there, hear it, use boosts. Every door asks here.
 */
export function isInside(store: DocumentStore, path: string, uid: string | null): boolean {
  const { place, id } = findPlace(path);
  return uid !== null && (place?.isInside(store, id, uid) ?? false);
}

/** Who reads the documents below it. */
export function mayReadBelow(store: DocumentStore, path: string, uid: string): boolean {
  const { place, id } = findPlace(path);
  return isInside(store, path, uid) || (place?.isOpenTo?.(store, id, uid) ?? false);
}
