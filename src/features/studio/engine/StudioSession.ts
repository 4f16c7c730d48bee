import type { StudioConnectionData } from '@/data/studios/contract/StudioConnectionData';
import type { StudioListener } from '@/data/studios/contract/StudioListener';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { StudioEvent } from '@/features/studio/engine/public/StudioEvent';
import type { StudioOccupant } from '@/features/studio/engine/public/StudioOccupant';
import type { SignalEvent, Timetoken } from '@/platform/messaging/Messaging';

/** What this device knows about a studio besides the cached record. */
export interface StudioSession {
  /** The latest listeners, newest first. */
  occupants: readonly StudioOccupant[];
  /** How many times a listener has joined or left. */
  moveCount: number;
  /** The latest message of each person since the list was read, so that repeated and late ones don't count. */
  moves: Readonly<Partial<Record<string, { isHere: boolean; timetoken: Timetoken }>>>;
  /**
   * "certain" means that `occupants` was read after subscribing, is complete, and nobody joined or left during
   * the read.
   */
  listing: 'unread' | 'failed' | 'uncertain' | 'certain';
  /** When this device announced the user as a listener. */
  joinedAt?: Timetoken;
  /** How often the document was read to confirm a reported end. Absent while none is reported. */
  endReads?: number;
  /** The end that the listener's page is counting down to, with the next studio. */
  offeredEnd?: Partial<StudioRecord>;
}

export const newStudioSession: StudioSession = {
  occupants: [],
  moveCount: 0,
  moves: {},
  listing: 'unread',
};

/** What `advanceStudio` needs to know about the rest of the app. */
export interface StudioScene {
  studioId: string;
  /** The cached record. */
  studio?: StudioRecord;
  meUid: string;
  /** Whether the listener sees the studio's page, and can therefore decline a teleport. */
  isPageOpen: boolean;
}

export interface Arrival {
  uid: string;
  timetoken: Timetoken;
  /** Name of the player who teleported the listener here. */
  prevPlayerUserName?: string;
}

export type StudioInput =
  /** `decisionCount` is the value from when the request was sent. */
  | { type: 'reply'; reply: StudioConnectionData; decisionCount: number }
  /** The user's own break, resume, end or teleport has succeeded. */
  | { type: 'decided'; reply: StudioConnectionData; studio?: Partial<StudioRecord> }
  | { type: 'message'; event: StudioEvent }
  | { type: 'signal'; event: SignalEvent }
  /** `moveCount` is the value from when the read began. `listeners` is absent if the read failed. */
  | { type: 'listeners'; listeners?: readonly StudioListener[]; moveCount: number }
  | { type: 'announced'; timetoken: Timetoken }
  /** The result of "introduce". `user` is absent if the read failed. */
  | { type: 'introduced'; arrival: Arrival; user?: PublicUser }
  /** The result of "read-studio". `document` is absent if the read failed. */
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
  /** A listener's name and picture are read from their public record, since a message could claim any. */
  | { type: 'introduce'; arrival: Arrival }
  | { type: 'listener-joined'; listener: StudioListener }
  | { type: 'listener-left'; uid: string }
  | { type: 'attention'; uid: string; state: Partial<Pick<StudioListener, 'listeningState' | 'appState'>> }
  /** The list of listeners on this device doesn't match the backend's count. */
  | { type: 'read-listeners' }
  /** Somebody on the blocklist has joined. The message counts if the studio's record no longer names them. */
  | { type: 'check-block'; event: StudioEvent }
  /** The same user left the studio on another device. */
  | { type: 'left-elsewhere' };

export interface StudioStep {
  session: StudioSession;
  effects: StudioEffect[];
}
