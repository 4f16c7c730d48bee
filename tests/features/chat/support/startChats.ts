import type { MeRecord } from '@/data/users/contract/MeRecord';
import type { DocumentData } from '@/platform/database/Database';
import type { LocalConnection } from '@/platform/local/LocalConnection';
import { localMessaging } from '@/platform/local/localMessaging';
import type { MessagingClient } from '@/platform/messaging/Messaging';
import { Clock } from '../../../../services/Clock';
import type { Call } from '../../../../services/http/Call';
import { Channels } from '../../../../services/messaging/Channels';
import { messagingRequests } from '../../../../services/messaging/messagingRequests';
import { messagingStream } from '../../../../services/messaging/messagingStream';
import { answerUsers, startData } from '../../../data/support/startData';

/** The group "bow" with "me", "ben" and its administrator "ana", on the channels of the local services. */
export function startChats(documents: Record<string, DocumentData> = {}, me: Partial<MeRecord> = {}) {
  const data = startData(
    {
      'groups/bow': { name: 'Bow & Beyond', isPublic: false },
      'groups/bow/group_members/ana': { isAdmin: true },
      'groups/bow/group_members/ben': {},
      'groups/bow/group_members/me': {},
      ...documents,
    },
    { name: 'Mia', ...me },
  );
  data.call.mockImplementation(answerUsers());
  const channels = new Channels(data.store, new Clock());
  const answer = messagingRequests({ channels, store: data.store });

  const connect = (uid: string): MessagingClient => {
    const connection: Pick<LocalConnection, 'openStream' | 'post'> = {
      post: async <T>(path: string, body: unknown) =>
        answer({ uid, rest: path.split('/').at(-1) ?? '' } as Call, body as Record<string, unknown>) as T,
      openStream(_kind, handlers) {
        const stream = { uid, session: null, send: handlers.onData, end: () => undefined };
        const { onData, onClose } = messagingStream(channels)(stream, handlers.params());
        return { send: (command) => onData?.(command), close: () => onClose?.() };
      },
    };
    return localMessaging(connection as LocalConnection).createClient(uid);
  };
  return { ...data, channels, connect };
}
