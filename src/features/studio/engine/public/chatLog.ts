import { VirelAdminName, VirelAdminUid } from '@/base/systemAccount';
import { makeTimeToken } from '@/features/studio/engine/makeTimeToken';
import { IMG_SYSTEM } from '@/theme/pictures';
import type { StudioEvent } from './StudioEvent';
import { StudioMessageType } from './StudioMessageType';

interface ChatLogFields {
  /** Text between pairs of "**" is highlighted. */
  body: string;
  /** Whether the line only concerns the signed-in user. */
  isPrivate: boolean;
  /** One of them is picked when the line is rendered. */
  emojiOptions: readonly string[];
  /** The user the line is about. */
  uid?: string;
  /** Screen readers say it whether the chat is open or not. */
  isAnnounced?: boolean;
  studioId: string;
}

export type ChatLogItem = StudioEvent & { message: ChatLogFields };

export const isStudioEventLog = (event: StudioEvent): event is ChatLogItem =>
  event.message.type === StudioMessageType.EventLog;

/** A chat line made on this device. With an event's timetoken it is sorted to the place of that event. */
export const makeChatLogItem = (fields: ChatLogFields, timetoken = makeTimeToken()): ChatLogItem => ({
  customMessageType: StudioMessageType.EventLog,
  timetoken,
  message: { type: StudioMessageType.EventLog, ...fields },
});

/** Looks like a message from the app's own account, but only this user sees it. */
export const generateVirelMessage = ({ body }: { body: string }): StudioEvent => ({
  customMessageType: StudioMessageType.Message,
  timetoken: makeTimeToken(),
  message: {
    type: StudioMessageType.Message,
    body,
    isPrivate: true,
    id: `welcome-${makeTimeToken()}`,
    name: VirelAdminName,
    uid: VirelAdminUid,
    avatarUrl: IMG_SYSTEM.VirelAvatar,
    isTeacher: false,
    isFellow: false,
    isRedacted: false,
    isAnon: false,
    bio: '',
  },
});
