import type { DocumentStore } from '../database/DocumentStore';

const SET_SIZE = 40;

export const toSetPath = (rank: number | string, setId: string): string =>
  `ranks/${rank}/sets/${setId}/set_users`;

/** Ids of the people who compete in a set, best first. */
export const listSet = (store: DocumentStore, path: string): string[] =>
  store.find({ collection: path, orderBy: [['progressXp', 'desc']] }).map(({ id }) => id);

/** The first set of the league that still has room, or that the user is already in. */
export function findSet(store: DocumentStore, uid: string, rank: number): string {
  for (let number = 1; ; number++) {
    const setId = `league-${rank}-set-${number}`;
    const members = store.all(toSetPath(rank, setId));
    if (members.length < SET_SIZE || members.some(({ id }) => id === uid)) return setId;
  }
}
