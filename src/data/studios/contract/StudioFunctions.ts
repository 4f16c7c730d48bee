import type { Done, Page, ServerCursor } from '@/data/contract/replies';
import type { Consumable } from '@/data/shop/contract/items';
import type { InventoryOutcome } from '@/data/shop/contract/ShopFunctions';
import type { Instant } from '@/format/dates';
import type { CurrentStudio, UserStudio } from './CurrentStudio';
import type { SentLiveNowStudio } from './LiveNowStudio';
import type { StudioConnectionData } from './StudioConnectionData';
import type { StudioEndReason, StudioEndStats } from './studioEnd';

export interface StudioFunctions {
  'http-postStudioAction':
    | {
        /**
         * Ends the caller's earlier studio, but is refused while that one is heard from another device. A repeat gets
         * the studio that it has opened. A performance uses up a stage pass.
         */
        request: {
          action: 'create';
          studioId?: undefined;
          isPrivate: boolean;
          bio: string;
          currentSongId: string;
          isPerformance: boolean;
          requestId?: string;
        };
        reply: StudioReply;
      }
    /** `timeAsked`, in milliseconds, keeps a join that arrives late from undoing a later one to another studio. */
    | { request: { action: 'join'; studioId: string; timeAsked?: number }; reply: StudioReply }
    | {
        request: {
          action: 'leave' | 'break' | 'resume' | 'ping' | 'foreground' | 'background' | 'dock' | 'undock';
          studioId: string;
        };
        reply: StudioReply;
      }
    /** For half a minute of listening from the lobby. `omitAudio` is set while the caller listens elsewhere. */
    | { request: { action: 'preview'; studioId: string; omitAudio: boolean }; reply: StudioReply }
    | { request: { action: 'end'; studioId: string; endReason: StudioEndReason }; reply: StudioReply }
    /** Ends the player's own studio, and tells its audience to join the next one. */
    | { request: { action: 'teleport'; studioId: string; nextStudioId: string }; reply: StudioReply }
    | {
        /** Claps for a studio. Each person counts once. */
        request: { action: 'add-activity-reaction'; studioId: string };
        reply: { studio: { reactionCount: number } };
      };
  /** Uses up items from the caller's inventory. */
  'http-postStudioConsumeXpBoost': {
    request: { studioId: string; itemType: Consumable; quantity: number; requestId?: string };
    reply: InventoryOutcome;
  };
  /** Counts what a listener has published in the chat. It doesn't publish anything itself. */
  'http-postStudioMessage': {
    request: { studioId: string; messageType: 'message' | 'reaction'; message: string };
    reply: Done;
  };
  /** Adds people to the studio's `invites`, and sends them a push. Only the player invites to a private studio. */
  'http-pushStudioInvite': { request: { studioId: string; invites: string[] }; reply: Done };
  'http-getEndOfStudioStats': { request: { studioId: string }; reply: StudioEndStats };
  /** The reply contains the figures of the demo studio, which are credited the first time. */
  'http-postOnboardingAction': { request: { action: 'studio-demo' }; reply: StudioEndStats };
  'http-getStatsMeCurrent': {
    request: { userId: string };
    /**
     * `timeAnswered` is the time by the backend's clock. Each reply has a new `pubnubToken`, which also opens the
     * channels that the user has gained since the last one.
     */
    reply: { upcoming?: CurrentStudio[]; pubnubToken?: string; timeAnswered?: Instant };
  };
  'http-getStatsLiveCurrent': {
    /** `userHours` is the current hour on the user's clock. */
    request: { userId: string; userHours: number };
    /** Counts the studios that the caller may join. */
    reply: { liveCount?: number };
  };
  /** Null if the user has no open studio that the caller may enter. */
  'http-getUserStudio': { request: { userId: string }; reply: { userStudio?: UserStudio | null } };
  /** Studios that the caller may join, without their own. */
  'http-getLiveNow': {
    /**
     * Most categories are those of `TAB_TO_CATEGORY_MAP`, newest first, or the most popular first where their name
     * says so. The others are "instrument", "group" (studios of its members), "teleport" (public studios of
     * friends), "onboarding" (the public ones with the most listeners), "studio_featured" and "studio_activity"
     * (studios of people whom the caller follows). For "instrument" and "group", the server chooses the limit.
     */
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
    /** Only studios that the caller may enter. `bio` is set for private ones, whose entries in the logs lack it. */
    reply: { studios: Record<string, { reactionCount?: number; hasReaction?: boolean; bio?: string }> };
  };
}

interface StudioAnswer {
  studio: StudioConnectionData;
  /** Opens the voice channel. Sent for create, join and preview; a ping may return a newer one. */
  agoraToken?: string;
  /** Opens all of the user's messaging channels. Sent whenever the backend has a newer one. */
  pubnubToken?: string;
  /** In seconds since 1970. Only sent for preview. */
  agoraTokenExpiryTs?: number;
  /**
   * The user's own visit. Leaving returns its XP, in tenths. A ping's `isEnded` says that the visit has ended on
   * another device; a backend may leave this out.
   */
  listener?: { xpCount?: number; isEnded?: boolean };
  error?: undefined;
}

type StudioReply = StudioAnswer | { error: string; studio?: undefined };
