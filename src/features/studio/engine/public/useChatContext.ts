import { useStudioEngine } from '@/features/studio/engine/StudioEngineContext';

/** The chat of the studio in which the user is. What a component shows of it, it takes with `useStaged`. */
export const useChatContext = () => useStudioEngine().engine.chat;
