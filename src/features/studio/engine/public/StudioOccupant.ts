import type { AppState } from '@/base/AppState';
import type { ListeningState } from '@/data/studios/contract/StudioListener';

/** Number of listeners shown with their pictures. The list is cut to this length whenever one leaves. */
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
