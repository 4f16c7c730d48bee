import { ACTION_LIKE } from '@/base/messageActions';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { isString } from '@/format/values';
import type { StudioEvent } from './StudioEvent';

/** Sender data that is part of every message the app publishes. */
export interface StudioPubnubUser {
  name: string;
  uid: string;
  avatarUrl: string;
  isTeacher: boolean;
  tag: string;
  level: string;
  bio: string;
  isAnon: boolean;
  isFellow: boolean;
  createdAt?: Date;
}

type Sender = Partial<
  Pick<
    MeRecord,
    'name' | 'uid' | 'avatarUrl' | 'isTeacher' | 'studioMedia' | 'level' | 'bio' | 'isFellow' | 'createdAt'
  >
> & { isAnon?: boolean; isRedacted?: boolean };

const textOf = (value: unknown, fallback = ''): string => (isString(value) && value ? value : fallback);

export const studioSerializer = {
  toPubnub: <Message extends { type: string }>({
    channel,
    message,
  }: {
    channel: string;
    message: Message;
  }) => ({
    channel,
    message,
    customMessageType: message.type,
  }),

  createMessageAction: (event: Pick<StudioEvent, 'timetoken'>, channel: string, value: string) => ({
    channel,
    messageTimetoken: event.timetoken,
    action: { type: ACTION_LIKE.type, value },
  }),

  userToPubnub(user: Sender) {
    const tag = user.studioMedia?.[0];
    return {
      name: user.name ?? '',
      uid: user.uid ?? '',
      avatarUrl: user.avatarUrl ?? '',
      isTeacher: user.isTeacher ?? false,
      ...(tag && { tag }),
      level: user.level ?? '',
      bio: user.bio ?? '',
      isAnon: user.isAnon ?? false,
      isRedacted: user.isRedacted ?? false,
      isFellow: user.isFellow ?? false,
      ...(user.createdAt && { createdAt: user.createdAt.toISOString() }),
    };
  },

  userFromPubnub({ message }: Pick<StudioEvent, 'message'>): StudioPubnubUser {
    return {
      name: textOf(message.name),
      uid: textOf(message.uid),
      avatarUrl: textOf(message.avatarUrl),
      isTeacher: message.isTeacher === true,
      tag: textOf(message.tag, 'music'),
      level: textOf(message.level),
      bio: textOf(message.bio),
      isAnon: message.isAnon === true,
      isFellow: message.isFellow === true,
      ...(isString(message.createdAt) && { createdAt: new Date(message.createdAt) }),
    };
  },
};
