import type { Instant } from '@/data/format/Instant';
import type { GroupRecord } from '@/data/records/GroupRecord';
import type { PlayStats } from '@/data/records/PlayStats';
import type { PublicUser } from '@/data/records/PublicUser';
import type { StudioConnectionData } from '@/data/records/StudioConnectionData';
import type { StudioEndReason } from '@/data/vocabulary/StudioEndReason';

/**
 * The server functions by name: what the app sends and what it reads of the answer. The app and the local
 * services are both checked against it. A function with several actions has one entry for each.
 */
export interface ServerFunctions {
  'http-getUsers': {
    request: { userIds: string[] };
    reply: { users: Record<string, Omit<PublicUser, 'uid'> | null> };
  };
  'http-getGroups': {
    request: { groupIds: string[] };
    reply: { groups: Record<string, SentGroup | null> };
  };
  'http-getStudioReactions': {
    request: { studioIds: string[] };
    reply: { studios: Record<string, { reactionCount?: number; hasReaction?: boolean }> };
  };
  'http-getPlayStats': { request: { userId: string }; reply: PlayStats };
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
}

/** A group with its times as sent. */
type SentGroup = Partial<Omit<GroupRecord, 'lastMessageTime' | 'timeCreated'>> & {
  lastMessageTime?: Instant | null;
  timeCreated?: Instant | null;
};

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

/** A refusal is told in words for the user. */
type StudioReply = StudioAnswer | { error: string; studio?: undefined };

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
