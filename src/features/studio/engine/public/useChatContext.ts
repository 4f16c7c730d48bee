import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';

/** The chat of the studio the user is in. Components subscribe to its values with `useStaged`. */
export const useChatContext = () => useStudioEngine().engine.chat;
