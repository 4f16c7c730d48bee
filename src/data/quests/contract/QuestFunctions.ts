import type { Done, Page, ServerCursor } from '@/data/contract/replies';
import type { ChatroomMessageRecord, ChatroomProfile } from './Chatroom';
import type { Quest, QuestHistoryItem, QuestTeamResult } from './Quest';
import type { QuestActivity } from './QuestActivity';
import type { QuestEndReason } from './quests';

export interface QuestFunctions {
  'http-postQuestAction':
    | {
        /** Without an id, the reply contains the user's current team. */
        request: { action: 'get'; teamId?: string };
        reply: QuestTeamResult;
      }
    /** Holds places for invited friends. Nobody is in two unfinished teams. */
    | { request: { action: 'create'; questId: string; invitees: string[] }; reply: QuestTeamResult }
    | {
        /** An id needs an invitation. Without one, the server finds a team. */
        request: { action: 'join'; questId: string; teamId?: string };
        reply: QuestTeamResult;
      }
    | { request: { action: 'leave' }; reply: QuestTeamResult }
    | {
        request: { action: 'update-notifications-enabled'; teamId: string; isNotificationsEnabled: boolean };
        reply: QuestTeamResult;
      }
    | { request: { action: 'list-all' }; reply: Page<'data', Quest> }
    | {
        request: { action: 'activities'; teamId: string; cursor?: ServerCursor; limit?: number };
        reply: Page<'data', QuestActivity>;
      }
    | {
        request: QuestHistoryFilter & { action: 'user-history'; cursor?: ServerCursor; limit?: number };
        reply: Page<'data', QuestHistoryItem>;
      }
    | {
        request: QuestHistoryFilter & { action: 'get-user-history-count' };
        reply: { totalQuestCount?: number };
      }
    | {
        request: { action: 'add-activity-reaction'; teamId: string; activityId: string };
        reply: { activity: QuestActivity };
      };
  'http-postChatroomAction':
    | {
        request: ChatroomToken & { action: 'get'; lastReadMessageId?: string };
        reply: ChatroomProfile;
      }
    | {
        request: ChatroomToken & {
          action: 'read-messages';
          limit: number;
          /** Selects the replies to a message. */
          parentId?: string;
          /** The newest message that the user has seen. It counts as read from now on, with all earlier ones. */
          lastReadMessageId?: string;
          cursor?: ServerCursor;
        };
        reply: Partial<Page<'messages', ChatroomMessageRecord>> & { unreadMessageCount?: number };
      }
    | {
        request: ChatroomToken & {
          action: 'send-message';
          body?: string;
          imageUrl?: string;
          parentId?: string;
          requestId?: string;
        };
        reply: Done;
      }
    | { request: ChatroomToken & { action: 'delete-message'; messageId: string }; reply: Done }
    | {
        /** `value` is the emoji. */
        request: ChatroomToken & {
          action: 'add-reaction' | 'delete-reaction';
          messageId: string;
          value: string;
        };
        reply: Done;
      }
    | { request: { action: 'leave'; chatroomId: string }; reply: Done }
    | {
        request: {
          action: 'update-notifications-enabled';
          chatroomId: string;
          isNotificationsEnabled: boolean;
        };
        reply: Done;
      };
}

export interface QuestHistoryFilter {
  /** "current-user" for the signed-in user. */
  userId?: string;
  questId?: string;
  endReason?: QuestEndReason;
}

/** From `ChatroomAccess`. An expired token is refused with "failed-precondition", and the app gets a new one. */
interface ChatroomToken {
  /** The team's id. */
  chatroomId: string;
  token: string;
}
