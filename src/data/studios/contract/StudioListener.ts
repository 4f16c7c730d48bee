import type { AppState } from '@/base/AppState';
import { type Fields, readStored, text } from '@/data/contract/fields';
import type { Stored } from '@/data/contract/storedValues';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { DocumentData } from '@/platform/database/Database';

/** Where in the app a listener follows the studio. */
export const ListeningState = {
  /** Minimized above the tab bar. */
  Docked: 'docked',
  InStudio: 'in_studio',
  Unknown: 'unknown',
} as const;
export type ListeningState = (typeof ListeningState)[keyof typeof ListeningState];

/** A member of a studio's audience. In lists, it is merged with the user's own record. */
export interface StudioListener extends PublicUser {
  /** Key of the listener's instrument. */
  tag?: string;
  /** The listener has left. */
  isEnded?: boolean;
  isAnon: boolean;
  /** The listener only previews the studio from the lobby. */
  isPreview?: boolean;
  /** The latest reaction. */
  reaction: string;
  boostsGivenCount: number;
  listeningState?: ListeningState;
  appState?: AppState;
  /** Like `reactionCount`, only present in the list that is ordered by activity. */
  commentCount?: number;
  reactionCount?: number;
}

/** What listeners write themselves. */
export const LISTENER_FIELDS: Fields = { reaction: text() };

const toListener = (listener: Stored<StudioListener>, uid: string) => ({
  uid,
  isAnon: listener.isAnon ?? false,
  isPreview: listener.isPreview ?? false,
  reaction: listener.reaction ?? '',
  boostsGivenCount: listener.boostsGivenCount ?? 0,
  avatarUrl: listener.avatarUrl ?? '',
});

export function listenerMinConverter(data: DocumentData, uid: string): StudioListener {
  const listener = readStored<StudioListener>(data, LISTENER_FIELDS);
  return {
    ...toListener(listener, uid),
    tag: listener.tag ?? '',
    isEnded: listener.isEnded ?? false,
    listeningState: listener.listeningState ?? ListeningState.Unknown,
    appState: listener.appState ?? 'unknown',
  };
}

/** For the list that is ordered by activity. */
export function listenerConverter(data: DocumentData, uid: string): StudioListener {
  const listener = readStored<StudioListener>(data, LISTENER_FIELDS);
  return {
    ...toListener(listener, uid),
    commentCount: listener.commentCount ?? 0,
    reactionCount: listener.reactionCount ?? 0,
  };
}
