/**
 * Who is using the app, and how far its start has come. This state alone decides which tree shows, whose data
 * may be shown, and when a user's data is cleared.
 */
export type SessionState =
  /** The authentication service hasn't reported yet. */
  | { phase: 'unknown' }
  | { phase: 'signedOut' }
  /**
   * A sign-up or sign-in is in progress. From the moment an account exists until the flow ends, the loading
   * screen covers the signed-out pages, which stay mounted.
   */
  | { phase: 'flow'; uid: string | null; step: 'running' | 'stuck' | 'over' }
  /** Signed in, while the start-up data and the user's own record are loading. */
  | { phase: 'loading'; uid: string; isStartSettled: boolean; record: 'pending' | 'present' | 'failed' }
  /** The user has been let in. Only a change of account ends this phase. */
  | { phase: 'in'; uid: string }
  | { phase: 'failed'; uid: string };

export type SessionEvent =
  | { type: 'reported'; uid: string | null }
  | { type: 'flowStarted' }
  /** The account exists, but its user document couldn't be saved. */
  | { type: 'flowStuck' }
  /** `uid` is the account that stays signed in. The service may report it later. */
  | { type: 'flowEnded'; uid: string | null }
  /** Each start-up query has either loaded or finally failed. */
  | { type: 'startSettled'; uid: string }
  | { type: 'recordRead'; uid: string }
  | { type: 'recordFailed'; uid: string }
  | { type: 'retried' };

export const initialSession: SessionState = { phase: 'unknown' };

export const sessionUid = (state: SessionState): string | null => ('uid' in state ? state.uid : null);

const signedIn = (uid: string | null): SessionState =>
  uid === null ? { phase: 'signedOut' } : { phase: 'loading', uid, isStartSettled: false, record: 'pending' };

function settle(state: Extract<SessionState, { phase: 'loading' }>): SessionState {
  if (!state.isStartSettled || state.record === 'pending') return state;
  return state.record === 'present' ? { phase: 'in', uid: state.uid } : { phase: 'failed', uid: state.uid };
}

export function sessionReducer(state: SessionState, event: SessionEvent): SessionState {
  switch (event.type) {
    case 'reported':
      if (state.phase === 'flow' && state.step !== 'over') {
        return state.uid === event.uid ? state : { ...state, uid: event.uid };
      }
      // A refreshed token reports the same user again.
      return state.phase !== 'unknown' && state.phase !== 'flow' && sessionUid(state) === event.uid
        ? state
        : signedIn(event.uid);
    case 'flowStarted':
      return state.phase === 'signedOut' ? { phase: 'flow', uid: null, step: 'running' } : state;
    case 'flowStuck':
      return state.phase === 'flow' && state.step === 'running' ? { ...state, step: 'stuck' } : state;
    case 'flowEnded':
      if (state.phase !== 'flow') return state;
      return state.uid === event.uid ? signedIn(state.uid) : { ...state, step: 'over' };
    case 'startSettled':
      return state.phase === 'loading' && state.uid === event.uid
        ? settle({ ...state, isStartSettled: true })
        : state;
    case 'recordRead':
      if (state.phase === 'failed' && state.uid === event.uid) return { phase: 'in', uid: state.uid };
      return state.phase === 'loading' && state.uid === event.uid
        ? settle({ ...state, record: 'present' })
        : state;
    case 'recordFailed':
      return state.phase === 'loading' && state.uid === event.uid
        ? settle({ ...state, record: 'failed' })
        : state;
    case 'retried':
      if (state.phase === 'flow' && state.step === 'stuck') return { ...state, step: 'running' };
      return state.phase === 'failed'
        ? { phase: 'loading', uid: state.uid, isStartSettled: true, record: 'pending' }
        : state;
  }
}

/** Whether the previous user's data has to be cleared before the new state shows. */
export function isUserGone(before: SessionState, after: SessionState): boolean {
  const uid = sessionUid(before);
  return uid !== null && uid !== sessionUid(after);
}
