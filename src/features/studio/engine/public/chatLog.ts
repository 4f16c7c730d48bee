import { VirelAdminName, VirelAdminUid } from '@/base/systemAccount';
import { makeTimeToken } from '@/features/studio/engine/makeTimeToken';
import { IMG_SYSTEM } from '@/theme/IMG_SYSTEM';
import type { StudioEvent } from './StudioEvent';
import { StudioMessageType } from './StudioMessageType';

export interface ChatLogFields {
  /** Stretches between pairs of "**" are highlighted. */
  body: string;
  /** For lines that concern the signed-in user alone. */
  isPrivate: boolean;
  /** The row picks one of them. */
  emojiOptions: readonly string[];
  /** The user whom the line is about. */
  uid?: string;
  studioId: string;
}

export type ChatLogItem = StudioEvent & { message: ChatLogFields };

export const isStudioEventLog = (event: StudioEvent): event is ChatLogItem =>
  event.message.type === StudioMessageType.EventLog;

/** A line of the studio chat that the device makes for itself. Given the timetoken of its event, it stands at that place. */
export const makeChatLogItem = (fields: ChatLogFields, timetoken = makeTimeToken()): ChatLogItem => ({
  customMessageType: StudioMessageType.EventLog,
  timetoken,
  message: { type: StudioMessageType.EventLog, ...fields },
});

/** Looks like a message of the app's own account, visible to this user only. */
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
