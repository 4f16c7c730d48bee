/*
 * Holds the session as a store and moves it on by running each dispatched event through the
 * reducer.
 */
import { create } from 'zustand';
import { initialSession, type SessionEvent, type SessionState, sessionReducer } from './sessionReducer';

export const useSession = create<SessionState>(() => initialSession);

/**
 * `true` replaces the state instead of merging, which would leave an old `uid` in a phase without
 * one.
 */
export const dispatchSession = (event: SessionEvent) =>
  useSession.setState((state) => sessionReducer(state, event), true);
