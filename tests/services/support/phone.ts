import { QueryClient } from '@tanstack/react-query';
import { DEFAULT_AGORA_ENGINE_SETTINGS } from '@/base/flags/AgoraEngineSettings';
import type { ServerReply } from '@/data/contract/ServerFunctions';
import { listenerMinConverter } from '@/data/studios/contract/StudioListener';
import { studioFromFirestore } from '@/data/studios/contract/StudioRecord';
import type { StudioActionRequest, StudioActionResult } from '@/data/studios/studioActions';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { DockedStudio } from '@/features/studio/engine/DockedStudio';
import { StudioEngine } from '@/features/studio/engine/StudioEngine';
import { localMessaging } from '@/platform/local/localMessaging';
import { localVoice } from '@/platform/local/localVoice';
import type { CallSound, DeviceSound } from '@/platform/voice/CallSound';
import { signIn } from './device';
import { PhoneTime } from './PhoneTime';

export const phoneTime = new PhoneTime();

/** A microphone with a constant level, but without any sound. */
const sound: DeviceSound = {
  requestMicrophone: async () => true,
  openCall: () =>
    ({
      setMuted: () => undefined,
      muteSpeaker: () => undefined,
      offerTo: () => undefined,
      receive: () => undefined,
      drop: () => undefined,
      playClip: () => undefined,
      recordMicrophone: () => undefined,
      readLevel: () => 100,
      close: () => undefined,
    }) satisfies CallSound,
};

const opened: DockedStudio[] = [];

afterEach(() => {
  for (const docked of opened.splice(0)) docked.stop();
});

/** The phone of a seeded user: the app's own studio engine, connected to the local services. */
export async function openPhone(url: string, uid: string) {
  const own = await signIn(url, uid);
  phoneTime.follow(own.connection);
  const watchers = new Set<(isActive: boolean) => void>();
  const phone = {
    ...own,
    uid,
    isActive: true,
    /** Can delay an answer on its way back, or lose it by rejecting. */
    carry: async (_request: StudioActionRequest): Promise<void> => undefined,
    setActive(isActive: boolean) {
      phone.isActive = isActive;
      for (const onChange of [...watchers]) onChange(isActive);
    },
  };
  const engine = new StudioEngine({
    clock: phoneTime,
    queryClient: new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } }),
    messaging: localMessaging(own.connection).createClient(uid),
    voice: localVoice(own.connection, sound),
    getVoiceSettings: () => DEFAULT_AGORA_ENGINE_SETTINGS,
    getMe: () => ({ uid, name: uid }) as MeRecord,
    makeId: () => 'id',
    isAppActive: () => phone.isActive,
    watchAppState(onChange) {
      watchers.add(onChange);
      return () => watchers.delete(onChange);
    },
    async postStudioAction(request) {
      const reply = await own.call<StudioActionResult>('http-postStudioAction', request);
      await phone.carry(request);
      if (reply.error) throw new Error(reply.error);
      return reply;
    },
    findUnansweredStudio: async () => undefined,
    readStudio: async (studioId) =>
      studioFromFirestore((await own.database.get(`studios/${studioId}`)).data, studioId),
    readListeners: async (studioId, limit) => {
      const { documents } = await own.database.query({
        collection: `studios/${studioId}/listeners`,
        where: [['isEnded', '==', false]],
        orderBy: [['timeCreated', 'desc']],
        limit,
      });
      return documents.map(({ data, id }) => listenerMinConverter(data, id));
    },
    async readUser(other) {
      const { users } = await own.call<ServerReply<'http-getUsers'>>('http-getUsers', { userIds: [other] });
      const user = users[other];
      return user ? { ...user, uid: other } : undefined;
    },
    track: () => undefined,
    handleError: () => undefined,
    handleErrorPubnub: () => undefined,
  });
  const docked = new DockedStudio(engine);
  opened.push(docked);
  return Object.assign(phone, { engine, docked });
}
