import type { AppState } from '@/app/base/AppState';
import type { ListeningState } from '@/data/studios/contract/StudioListener';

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
