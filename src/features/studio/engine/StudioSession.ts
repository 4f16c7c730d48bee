import type { StudioConnectionData } from '@/data/studios/contract/StudioConnectionData';
import type { StudioListener } from '@/data/studios/contract/StudioListener';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { StudioEvent } from '@/features/studio/engine/public/StudioEvent';
import type { StudioOccupant } from '@/features/studio/engine/public/StudioOccupant';
import type { SignalEvent, Timetoken } from '@/platform/messaging/Messaging';

/** What a device knows of one studio beside the cached record. */
export interface StudioSession {
  /** The latest listeners, newest first. */
  occupants: readonly StudioOccupant[];
  /** How many came and went. */
  moveCount: number;
  /** "certain": `occupants` was read since the channels are followed, is complete, and no listener came or went meanwhile. */
  listing: 'unread' | 'failed' | 'uncertain' | 'certain';
  /** When this device announced itself as a listener. */
  joinedAt?: Timetoken;
  /** How often the document was read to prove an end that was reported; absent while none is. */
  endReads?: number;
  /** The end that the listener's page counts down to, with the next studio. */
  offeredEnd?: Partial<StudioRecord>;
}

export const newStudioSession: StudioSession = {
  occupants: [],
  moveCount: 0,
  listing: 'unread',
};

/** What a step has to know of the rest of the app. */
export interface StudioScene {
  studioId: string;
  /** The cached record. */
  studio?: StudioRecord;
  meUid: string;
  /** The listener sees the studio's page and can choose whether to be carried on. */
  isPageOpen: boolean;
}

export type StudioInput =
  /** `decisionCount` is the one noted when the request was sent. */
  | { type: 'reply'; reply: StudioConnectionData; decisionCount: number }
  /** The user's own break, resume, end or teleport took effect. */
  | { type: 'decided'; reply: StudioConnectionData; studio?: Partial<StudioRecord> }
  | { type: 'message'; event: StudioEvent }
  | { type: 'signal'; event: SignalEvent }
  /** `moveCount` is the one noted when the reading began; the listeners are absent when it failed. */
  | { type: 'listeners'; listeners?: readonly StudioListener[]; moveCount: number }
  | { type: 'announced'; timetoken: Timetoken }
  /** The document as it was read for "read-studio"; absent when that failed. */
  | { type: 'document'; document?: StudioRecord }
  | { type: 'page-closed' };

export type StudioEffect =
  | { type: 'patch'; studio: Partial<StudioRecord> }
  | { type: 'read-studio'; delay: number }
  | { type: 'leave-main-channel' }
  | { type: 'chat'; event: StudioEvent }
  | { type: 'boost'; event: StudioEvent }
  | { type: 'playlist-changed' }
  | { type: 'listener-count'; delta: number }
  | { type: 'listener-joined'; listener: StudioListener }
  | { type: 'listener-left'; uid: string }
  | { type: 'attention'; uid: string; state: Partial<Pick<StudioListener, 'listeningState' | 'appState'>> }
  /** The listeners that this device knows aren't those that the backend counts. */
  | { type: 'read-listeners' }
  /** The same user left the studio on another device. */
  | { type: 'left-elsewhere' };

export interface StudioStep {
  session: StudioSession;
  effects: StudioEffect[];
}
