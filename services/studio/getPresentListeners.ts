import type { DocumentStore, Known } from '../database/DocumentStore';
import type { StoredListener } from '../records';

/** Listeners who are in the studio now, latest first. */
export const getPresentListeners = (store: DocumentStore, studioId: string): Known<StoredListener>[] =>
  store
    .all<StoredListener>(`studios/${studioId}/listeners`)
    .filter(({ data }) => !data.isEnded && !data.isPreview)
    .sort((a, b) => b.data.timeCreated.getTime() - a.data.timeCreated.getTime());
