import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useMemo, useSyncExternalStore } from 'react';
import { getQueryKey } from '@/data/cache/getQueryKey';
import { type QueryInput, useVirelQuery, type VirelQueryOptions } from '@/data/cache/useVirelQuery';
import { changeInventory } from '@/data/shop/inventory';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import {
  postStudioConsumeXpBoost,
  type StudioActionRequest,
  type StudioActionResult,
} from '@/data/studios/studioActions';
import { type ConnectionError, toConnectionError } from '@/features/studio/engine/connectionError';
import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';
import { studioWrites } from '@/features/studio/engine/studioWrites';
import type { StagedValue } from './StagedValue';

/** The operations with which screens start, change and end studios. */
export function useStudioUpdate() {
  const { engine } = useStudioEngine();
  return useMemo(() => studioWrites(engine), [engine]);
}

/** Controls the user's own studio, without subscribing to its state. */
export const usePlayedStudio = () => useStudioEngine().played;

/** The player's wish to pause, end or teleport their studio, while it waits for the backend. */
export const useDecision = () => useStaged(useStudioEngine().engine.decision);

/** The voice token of the user's own studio, empty until it is joined. */
export function useConnectStudioSolo(studioId: string): string {
  const joined = useStaged(useStudioEngine().played.state);
  return (joined.studioId === studioId && joined.agoraToken) || '';
}

/** Opens, minimizes and leaves the docked studio, without subscribing to its state. */
export const useDockedStudio = () => useStudioEngine().docked;

/** The docked studio's state, and the functions that change it. */
export function useDockedStudioContext() {
  const { state, setListeningToStudio, leaveStudio, updateDockState } = useDockedStudio();
  return { ...useStaged(state), setListeningToStudio, leaveStudio, updateDockState };
}

/** The chat of the studio the user is in. Components subscribe to its values with `useStaged`. */
export const useChatContext = () => useStudioEngine().engine.chat;

/** Publishes what the user says and does on a studio's channels. */
export const useStudioPubnub = () => useStudioEngine().engine.publisher;

/** The latest listeners, newest first, while this device is subscribed to the studio's channels. */
export function useConnectStudioPubnub(studioId: string) {
  return { latestJoinedListeners: useStaged(useStudioEngine().engine.live(studioId).occupants) };
}

/** The state of the sound in the studio the user is in. */
export function useConnectAgora() {
  const { isMicrophoneAllowed, soundError, reconnectSound } = useStudioEngine().engine;
  return {
    /** False once a player has denied the microphone. */
    isAudio: useStaged(isMicrophoneAllowed),
    setIsAudio: (isAudio: boolean) => isMicrophoneAllowed.set(isAudio),
    error: useStaged(soundError),
    reconnectChannel: reconnectSound,
  };
}

/** Volume of the studio's sound on this device, 0 to 255. */
export const useStudioVolume = (): number => useStaged(useStudioEngine().engine.volume);

/** Plays a studio's sound for its preview, while the caller is mounted. */
export function usePreviewSound(studio: Pick<StudioRecord, 'id' | 'authorId'>, token: string): void {
  const { engine } = useStudioEngine();
  const connect = useEffectEvent(() => engine.connectVoice(studio, token, { isPreview: true }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: reconnects only for another studio
  useEffect(() => connect().leaveChannel, [studio.id]);
}

/** The current problem between the backend and the studio the user is in. */
export const useKeepStudioAlive = (): ConnectionError | undefined =>
  toConnectionError(useStaged(useStudioEngine().engine.cloudHealth));

/** Runs a studio action as a query, for screens that show its reply. */
export function useStudioActionQuery({
  args,
  options,
}: QueryInput<StudioActionRequest, VirelQueryOptions<StudioActionResult>>) {
  const { engine } = useStudioEngine();
  return useVirelQuery(
    getQueryKey(['studios', 'studioConnection'], { ...args }),
    () => engine.actions.run(args),
    // The engine already retries.
    { retry: false, ...options },
  );
}

/** Uses boosts from the inventory in a studio. */
export const useConsumeStudioXpBoostMutation = () =>
  useMutation(changeInventory(useQueryClient(), postStudioConsumeXpBoost, 'Unable to use XP boost'));

/** Re-renders only when `shown` changes. */
export const useStaged = <T>(value: StagedValue<T>): T =>
  useSyncExternalStore(value.subscribe, value.getShown);
