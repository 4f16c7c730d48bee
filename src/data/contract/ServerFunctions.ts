import type {
  ChallengeMemberRow,
  SentChallenge,
  SentChallengeMember,
} from '@/data/challenges/contract/ChallengeRecord';
import type { Instant } from '@/data/format/Instant';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import type { Announcement } from '@/data/news/contract/Announcement';
import type { AppStatus } from '@/data/news/contract/AppStatus';
import type { UserBadge, UserBadgeList } from '@/data/progress/contract/badges';
import type { ListenStats, PlayStats, YearSummary } from '@/data/progress/contract/practiceStats';
import type { ChatroomMessageRecord } from '@/data/quests/contract/ChatroomMessageRecord';
import type { ChatroomProfile } from '@/data/quests/contract/ChatroomProfile';
import type { Quest, QuestHistoryItem, QuestTeamResult } from '@/data/quests/contract/Quest';
import type { QuestActivity } from '@/data/quests/contract/QuestActivity';
import type { QuestEndReason } from '@/data/quests/contract/quests';
import type { InventoryCounts } from '@/data/shop/contract/InventoryCounts';
import type { Consumable, Currency } from '@/data/shop/contract/items';
import type { ClaimedReward, RewardsList } from '@/data/shop/contract/Reward';
import type { Storefront } from '@/data/shop/contract/Storefront';
import type { CurrentStudio } from '@/data/studios/contract/CurrentStudio';
import type { SentLiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import type { StudioConnectionData } from '@/data/studios/contract/StudioConnectionData';
import type { StudioEndReason } from '@/data/studios/contract/StudioEndReason';
import type { StudioEndStats } from '@/data/studios/contract/StudioEndStats';
import type { UserStudio } from '@/data/studios/contract/UserStudio';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { NewRecording, SentRecording, SongWithRecordings } from '@/data/works/contract/Recording';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import type { SentWorkPlayer } from '@/data/works/contract/WorkPlayerRow';
import type { SentWorkPost, SentWorkQuestion } from '@/data/works/contract/WorkPostItem';

/**
 * The server functions by name: what the app sends and what it reads of the answer. The app and the local
 * services are both checked against it. A function with several actions has an entry for each of them.
 */
export interface ServerFunctions
  extends StudioFunctions,
    WorkFunctions,
    UserFunctions,
    GroupFunctions,
    ChallengeFunctions,
    QuestFunctions,
    ShopFunctions,
    AppFunctions {}

/** The server's own mark of the place in a list; the app hands it back. */
export type ServerCursor = unknown;

/** One page of a list; without a cursor it is the last. */
type Page<Field extends string, Row> = { [Name in Field]: Row[] } & { nextCursor?: ServerCursor };

/** Read only as present. */
type Done = object;

/** A refusal is told in words for the user. */
type Outcome = { success: true; error?: undefined } | { success: false; error?: string };
type InventoryOutcome =
  | { success: true; inventory: InventoryCounts; error?: undefined }
  | { success: false; inventory?: InventoryCounts; error?: string };

interface StudioFunctions {
  'http-postStudioAction':
    | {
        request: {
          action: 'create';
          studioId?: undefined;
          isPrivate: boolean;
          bio: string;
          currentSongId: string;
          isPerformance: boolean;
        };
        reply: StudioReply;
      }
    | {
        request: {
          action:
            | 'join'
            | 'leave'
            | 'break'
            | 'resume'
            | 'ping'
            | 'foreground'
            | 'background'
            | 'dock'
            | 'undock';
          studioId: string;
        };
        reply: StudioReply;
      }
    | { request: { action: 'preview'; studioId: string; omitAudio: boolean }; reply: StudioReply }
    | { request: { action: 'end'; studioId: string; endReason: StudioEndReason }; reply: StudioReply }
    | { request: { action: 'teleport'; studioId: string; nextStudioId: string }; reply: StudioReply }
    | {
        request: { action: 'add-activity-reaction'; studioId: string };
        reply: { studio: { reactionCount: number } };
      };
  'http-postStudioConsumeXpBoost': {
    request: { studioId: string; itemType: Consumable; quantity: number };
    reply: InventoryOutcome;
  };
  'http-postStudioMessage': {
    request: { studioId: string; messageType: 'message' | 'reaction'; message: string };
    reply: Done;
  };
  'http-pushStudioInvite': { request: { studioId: string; invites: string[] }; reply: Done };
  'http-getEndOfStudioStats': { request: { studioId: string }; reply: StudioEndStats };
  /** The figures of the demo studio. */
  'http-postOnboardingAction': { request: { action: 'studio-demo' }; reply: StudioEndStats };
  'http-getStatsMeCurrent': { request: { userId: string }; reply: { upcoming?: CurrentStudio[] } };
  'http-getStatsLiveCurrent': {
    /** `userHours` is the hour on the user's clock. */
    request: { userId: string; userHours: number };
    reply: { liveCount?: number };
  };
  'http-getUserStudio': { request: { userId: string }; reply: { userStudio?: UserStudio | null } };
  'http-getLiveNow': {
    /** `limit` is left to the server for "instrument" and "group". */
    request: {
      categories: {
        category: string;
        limit?: number;
        instrument?: string;
        groupId?: string;
        cursor?: ServerCursor;
      }[];
    };
    reply: { categories: Partial<Record<string, Page<'studios', SentLiveNowStudio>>> };
  };
  'http-getStudioReactions': {
    request: { studioIds: string[] };
    reply: { studios: Record<string, { reactionCount?: number; hasReaction?: boolean }> };
  };
}

interface StudioAnswer {
  studio: StudioConnectionData;
  /** Opens the voice channel: create, join and preview. */
  agoraToken?: string;
  /** Seconds since 1970: preview. */
  agoraTokenExpiryTs?: number;
  /** The caller's figures after leaving, XP in tenths. */
  listener?: { xpCount?: number };
  error?: undefined;
}

type StudioReply = StudioAnswer | { error: string; studio?: undefined };

interface WorkFunctions {
  'http-getRecordings': {
    /** Without a work and a studio: the clips that have no work. */
    request: {
      songId?: string;
      studioId?: string;
      passage?: string;
      isFavorite?: boolean;
      cursor?: ServerCursor;
    };
    reply: Page<'recordings', SentRecording> & { passages?: string[] };
  };
  'http-getSongsWithRecordings': {
    request: { cursor?: ServerCursor; excludeRecordingsWithoutSong: boolean };
    reply: Page<'songs', SongWithRecordings>;
  };
  'http-postCreateRecording': {
    request: { studioId: string; instrument: string; tags: string[]; songId: string; isPrivate: boolean };
    reply: NewRecording;
  };
  'http-postDeleteRecording': { request: { recordingId: string }; reply: Done };
  'http-postEditRecording': {
    request: {
      recordingId: string;
      passage?: string;
      note?: string;
      songId?: string;
      isFavorite?: boolean;
    };
    reply: Done;
  };
  'http-getSongPosts': {
    /** With a `parentPostId` its comments, with a `questionId` its answers. */
    request: { songId: string; parentPostId?: string; questionId?: string; cursor?: ServerCursor };
    reply: Page<'posts', SentWorkPost>;
  };
  'http-getSongQuestions': {
    request: { songId: string; cursor?: ServerCursor };
    reply: Page<'questions', SentWorkQuestion>;
  };
  'http-getSongPlayers': {
    request: { songId: string; orderBy: 'totalMinutes' | 'timeUpdated'; cursor?: ServerCursor };
    reply: Page<'players', SentWorkPlayer>;
  };
  'http-postAddSongPost': {
    request: {
      body: string;
      songId: string;
      parentPostId: string;
      questionId: string;
      mediaUrls: string[];
      relatedWorks: string[];
      tags: string[];
      instrument: string;
    };
    reply: Done;
  };
  'http-postAddSongQuestion': {
    request: { body: string; instrument?: string; songId: string };
    /** The new question's id. */
    reply: string;
  };
  'http-postDeleteSongPost': { request: { postId: string }; reply: Done };
  'http-postDeleteSongQuestion': { request: { questionId: string }; reply: Done };
  /** The vote replaces an earlier one; 0 takes it back. */
  'http-postVoteSongPost': { request: { postId: string; vote: Vote }; reply: Done };
  'http-postVoteSongQuestion': { request: { questionId: string; vote: Vote }; reply: Done };
  'http-postUserSong': {
    request: { songData: Partial<SongMinRecord> };
    reply: { song?: SongMinRecord };
  };
  'http-getSpotifySearch': { request: { query: string }; reply: { tracks?: { items?: Track[] } } };
}

export type Vote = 1 | 0 | -1;

interface Track {
  id: string;
  name: string;
  artists: { id: string; name: string }[];
  album: { images: { url: string }[] };
}

interface UserFunctions {
  'http-getUsers': {
    request: { userIds: string[] };
    reply: { users: Record<string, Omit<PublicUser, 'uid'> | null> };
  };
  'http-postFindContacts': {
    request: { contacts: SentContact[] };
    reply: { users: { id: string; name?: string; username?: string; avatarUrl?: string }[] };
  };
  'http-postUpdateUsername': { request: { username: string }; reply: Outcome };
  'http-postLeagueOptOut': { request: { isOptOutLeague: boolean }; reply: Done };
  /** `date` is a calendar day, "2024-03-05". */
  'http-postUseStreakSaver': { request: { date: string }; reply: Outcome };
  'http-getPlayStats': { request: { userId: string }; reply: PlayStats };
  'http-getListenStats': { request: { userId: string }; reply: ListenStats };
  'http-getYearSummary': { request: { userId: string }; reply: YearSummary };
  'http-getRankPosition': {
    request: { userId: string; setId: string; rankId: string };
    /** Counted from 0. */
    reply: { setPosition: number };
  };
  'http-postUserBadgeAction':
    | {
        request: { action: 'list-badges'; userId?: string; shouldIncludeTestQuests?: boolean };
        reply: UserBadgeList;
      }
    | { request: { action: 'get-unseen-badge' }; reply: { badge?: UserBadge | null } }
    | { request: { action: 'mark-badge-seen'; badgeId: string }; reply: Done };
}

/** An entry of the phone's contact book. */
export interface SentContact {
  id?: string;
  contactType?: string;
  imageAvailable?: boolean;
  nickname?: string;
  firstName?: string;
  lastName?: string;
  middleName?: string;
  company?: string;
  jobTitle?: string;
  emails: { email: string; id: string; label?: string }[];
  phoneNumbers: { countryCode?: string; number?: string; digits?: string; id?: string; label?: string }[];
}

interface GroupFunctions {
  'http-getGroups': {
    request: { groupIds: string[] };
    reply: { groups: Record<string, SentGroup | null> };
  };
  'http-postGroupInvite': {
    request: { userId: string; groupId: string };
    reply: { status: string; message?: string };
  };
  'http-postLeaveFromGroup': { request: { groupId: string; userId: string }; reply: Done };
  'http-postBlockUsersFromGroup': { request: { userIds: string[]; groupId: string }; reply: Done };
  'http-postGroupMemberAdmin': {
    request: { groupId: string; userId: string; isAdmin: boolean };
    reply: Done;
  };
  'http-pushGroupMessage': {
    request: { groupId: string; message: string; isHighlight: boolean };
    reply: Done;
  };
  /** Both bring the backend's copies of memberships up to date. */
  'http-postUpdateUserGroups': { request: { userId: string }; reply: Done };
  'http-postUpdateGroupMembers': { request: { groupId: string }; reply: Done };
}

/** A group with its times as sent. */
type SentGroup = Partial<Omit<GroupRecord, 'lastMessageTime' | 'timeCreated'>> & {
  lastMessageTime?: Instant | null;
  timeCreated?: Instant | null;
};

interface ChallengeFunctions {
  'http-postChallengeAction':
    | {
        /** Without an id the current challenge. */
        request: { action: 'get'; challengeId?: string };
        reply: { challenge?: SentChallenge; self?: SentChallengeMember | null };
      }
    | {
        request: { action: 'join'; challengeId: string };
        reply: { challenge?: SentChallenge; self?: SentChallengeMember };
      }
    | {
        request: { action: 'set-alert'; challengeId: string; isAlert: boolean };
        reply: { self: { isAlert: boolean } };
      }
    | {
        /** `leaderboard` is an instrument or "listening". */
        request: {
          action: 'leaderboard';
          challengeId?: string;
          leaderboard: string;
          limit: number;
          cursor?: ServerCursor;
        };
        reply: Page<'leaderboard', SentChallengeMember> & { totalXp?: number; ranking?: number };
      }
    | {
        request: {
          action: 'members';
          challengeId?: string;
          instrument: string;
          limit: number;
          cursor?: ServerCursor;
        };
        reply: Partial<Page<'members', ChallengeMemberRow>>;
      };
  'http-pushChallengeMessage': { request: { challengeId: string; message: string }; reply: Done };
}

interface QuestFunctions {
  'http-postQuestAction':
    | {
        /** Without an id the user's current team. */
        request: { action: 'get'; teamId?: string };
        reply: QuestTeamResult;
      }
    | { request: { action: 'create'; questId: string; invitees: string[] }; reply: QuestTeamResult }
    | {
        /** Without an id the server looks for a team. */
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
          parentId?: string;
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
  /** "current-user" for the signed-in one. */
  userId?: string;
  questId?: string;
  endReason?: QuestEndReason;
}

interface ChatroomToken {
  chatroomId: string;
  token: string;
}

interface ShopFunctions {
  'http-getRewards': { request: object; reply: RewardsList };
  'http-postClaimReward': {
    request: { source: string; rewardId?: string };
    reply: { reward: ClaimedReward };
  };
  'http-getInventory': { request: object; reply: InventoryCounts };
  'http-getStorefront': { request: object; reply: Storefront };
  'http-postBuyItem': {
    request: { id: string; unitPrice: number; quantity: number; currency: Currency };
    reply: InventoryOutcome;
  };
}

interface AppFunctions {
  'http-getAppStatus': { request: object; reply: AppStatus };
  'http-postAnnouncementAction':
    | { request: { action: 'get' }; reply: { unreadAnnouncement?: Announcement | null } }
    | { request: { action: 'mark-read'; announcementId: string }; reply: Done };
  'http-getAlgoliaToken': { request: { indices: SearchIndex[] }; reply: SearchKeys };
  'http-getMeilisearchToken': { request: { indices: SearchIndex[] }; reply: SearchKeys };
}

export type SearchIndex = 'users' | 'groups' | 'songs';
export interface SearchKey {
  token: string;
}
type SearchKeys = Partial<Record<SearchIndex, SearchKey>>;

export type ServerFunctionName = keyof ServerFunctions;

export type ServerRequest<Name extends ServerFunctionName> = ServerFunctions[Name]['request'];

type ReplyTo<Call, Request> = Call extends { request: infer Asked; reply: infer Reply }
  ? Request extends Asked
    ? Reply
    : never
  : never;

/** The answer to one request, or to any of the function's. */
export type ServerReply<Name extends ServerFunctionName, Request = ServerRequest<Name>> = ReplyTo<
  ServerFunctions[Name],
  Request
>;
