import type { QueryClient } from '@tanstack/react-query';
import type { AgoraEngineSettings } from '@/base/flags/AgoraEngineSettings';
import { handleError, handleErrorPubnub } from '@/base/handleError';
import { services } from '@/base/services';
import { track } from '@/base/tracking/track';
import { readPage } from '@/data/cache/useFirestoreInfiniteQuery';
import type { StudioListener } from '@/data/studios/contract/StudioListener';
import { findUnansweredStudio } from '@/data/studios/currentStudios';
import { postStudioAction } from '@/data/studios/studioActions';
import { listenersQuery, readListenerRows } from '@/data/studios/studioListeners';
import { readStudioDocument } from '@/data/studios/studioRecord';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { getUserData } from '@/data/users/usersById';
import { isAppActive, watchAppState } from '@/platform/appState/appState';
import { randomUuid } from '@/platform/device/randomUuid';
import type { MessagingClient } from '@/platform/messaging/Messaging';
import { systemClock } from './Clock';
import { DockedStudio } from './DockedStudio';
import { PlayedStudio } from './PlayedStudio';
import { StudioEngine } from './StudioEngine';
import type { StudioEngines } from './StudioEngineContext';

interface Surroundings {
  queryClient: QueryClient;
  messaging: MessagingClient;
  getMe(): MeRecord;
  getVoiceSettings(): AgoraEngineSettings;
}

const readListeners = async (studioId: string, limit: number): Promise<StudioListener[]> => {
  const query = listenersQuery({ studioId, limit, isEnded: false });
  return (await readPage(query, undefined, readListenerRows)).data;
};

const readUser = async (uid: string) => (await getUserData([uid]))[uid];

/** Connects the engine to the app's services. */
export function makeStudioEngines(surroundings: Surroundings): StudioEngines {
  const engine = new StudioEngine({
    ...surroundings,
    clock: systemClock,
    voice: services().voice,
    makeId: randomUuid,
    isAppActive,
    watchAppState,
    postStudioAction,
    findUnansweredStudio: () => findUnansweredStudio(surroundings.getMe().uid),
    readStudio: readStudioDocument,
    readListeners,
    readUser,
    track,
    handleError,
    handleErrorPubnub,
  });
  const docked = new DockedStudio(engine);
  return { engine, docked, played: new PlayedStudio(engine, docked) };
}
