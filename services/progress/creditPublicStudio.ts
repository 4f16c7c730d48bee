import { arrayUnion } from '@/platform/database/fieldOperations';
import type { DocumentStore } from '../database/DocumentStore';
import { BADGES } from './BADGES';

/** Awards a badge for the player's first public studio, even if it began as a private one. */
export function creditPublicStudio(store: DocumentStore, uid: string): void {
  if (store.get(`users/${uid}`)?.hasPublicStudio) return;
  store.update(`users/${uid}`, { hasPublicStudio: true, badgesOwned: arrayUnion(BADGES.newbie) });
}
