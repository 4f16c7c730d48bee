import { arrayUnion } from '@/platform/database/fieldOperations';
import type { DocumentStore } from '../database/DocumentStore';
import { BADGES } from './BADGES';

/** A first public studio brings its player a badge, also one that began in private. */
export function creditPublicStudio(store: DocumentStore, uid: string): void {
  if (store.get(`users/${uid}`)?.hasPublicStudio) return;
  store.update(`users/${uid}`, { hasPublicStudio: true, badgesOwned: arrayUnion(BADGES.newbie) });
}
