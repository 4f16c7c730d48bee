import type { AppState } from '@/app/base/AppState';
import type { ListeningState } from '@/data/studios/contract/StudioListener';

/** So many are known by face; after somebody left, no more than these stay. */
export const SHOWN_OCCUPANTS = 10;

/** One of the studio's latest listeners. */
export interface StudioOccupant {
  uid: string;
  name: string;
  avatarUrl: string;
  isAnon: boolean;
  isTeacher: boolean;
  isFellow: boolean;
  isRedacted?: boolean;
  listeningState: ListeningState;
  appState: AppState;
  isEnded?: boolean;
}
