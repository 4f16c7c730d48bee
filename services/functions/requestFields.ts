/*
 * Describes, for each server function, which fields a request may carry and how each is checked.
 * The types at the top derive the expected shape from the request types, so a missing function,
 * action or field in REQUESTS fails to compile. Functions with actions are described per action,
 * the others by a flat set of fields. The small constants are shared pieces, spread into an entry
 * or used as the whole entry. The checks cover kind and length of single values; rules that need
 * stored data or a range stay with the handlers, as with the quantity of a purchase, which is a
 * plain number here and is limited to whole numbers from 1 to 99 in the shop.
 */
import {
  type Check,
  either,
  flag,
  id,
  LONGEST,
  list,
  map,
  number,
  oneOf,
  optional,
  text,
} from '@/data/contract/fields';
import type { ServerFunctionName, ServerRequest } from '@/data/contract/ServerFunctions';
import { QuestEndReason } from '@/data/quests/contract/quests';
import { type Consumable, Currency } from '@/data/shop/contract/items';
import { type StudioEndReason, StudioEndReasonMessage } from '@/data/studios/contract/studioEnd';
import type { SentContact } from '@/data/users/contract/UserFunctions';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';

/** A function may do without fields that the app always sends, but not the other way round. */
type FieldsOf<Request> = {
  /**
   * Key remapping drops 'action' and fields whose type is nothing but undefined. The -? makes the
   * remaining keys compulsory in the description even where the request has them as optional, so a
   * forgotten field is a compile error. For { action: 'x'; a: string; b?: number } the description
   * must have a and b, and b would normally be wrapped in optional. The second Check variant is
   * what lets a field that is required in the request be described as optional. Casts on a check,
   * as on itemType, only satisfy this comparison and change nothing at run time.
   */
  readonly [Field in keyof Request as Request[Field] extends undefined ? never : Exclude<Field, 'action'>]-?:
    | Check<Request[Field]>
    | Check<Request[Field] | undefined>;
};
/**
 * Picks from a union of requests the members that belong to one action. It works member by member
 * because Request is a bare type parameter, and a member whose action is itself a union, such as
 * 'leave' | 'ping', is found under both names. Described does the opposite: it wraps Request in a
 * tuple so that the union is examined as a whole and Action becomes the union of all its names.
 * Without the tuple each member would give its own object, and an entry with only one of the
 * actions would compile.
 */
type RequestOf<Request, Action> = Request extends { action: infer Known }
  ? Action extends Known
    ? Request
    : never
  : never;

/** A function with actions has the fields of each. */
type Described<Request> = [Request] extends [{ action: infer Action extends string }]
  ? { readonly [Name in Action]: FieldsOf<RequestOf<Request, Name>> }
  : FieldsOf<Request>;

/** For lists that people put together by hand. Long ones would hold up whoever handles or reads them. */
const fewOf = <T>(check: Check<T>) => list(check, 100);

/**
 * One component of a paging position, either text such as an id or a number such as a time in
 * milliseconds.
 */
const place = either(text(), number);
/**
 * A position is a single place or a list of them, and the list may mix both kinds, for example a
 * time followed by an id that separates entries of the same time. Leaving it out is allowed, as a
 * request for the first page has no position yet. The cast to Check<unknown> gives up the exact
 * type, so this one check can stand in every paged request, whatever type that request declares
 * for its cursor.
 */
const cursor = optional(either(place, list(place))) as Check<unknown>;
/** Nobody's contacts are refused for one odd entry. */
const contactText = text(LONGEST.message);
/**
 * Shared by entries that create or book something, such as purchases, claimed rewards, chat
 * messages and song posts. It is optional, so a handler that reads it must cope with its absence.
 */
const requestId = optional(id);
/**
 * Used as it is by actions that need only the studio, and spread into those with further fields. A
 * field added here becomes accepted by all of them.
 */
const studio = { studioId: id };
/**
 * For chat actions that need the token as well as the room. Leaving a chatroom and switching its
 * notifications take only the chatroomId and therefore don't use this.
 */
const chat = { chatroomId: id, token: text(LONGEST.address) };
/**
 * The history and its count share these filters, so a count can be asked for exactly the selection
 * that is listed. Only the listing adds a cursor and a limit. The reasons come from the enum's
 * values, so a new reason is accepted without a change here.
 */
const questHistory = {
  userId: optional(id),
  questId: optional(id),
  endReason: optional(oneOf(Object.values(QuestEndReason))),
};
/**
 * Both search token functions take the same request, as both are answered by the same call. The
 * names are a closed set, so a new index has to be added here before it can be asked for.
 */
const search = { indices: fewOf(oneOf(['users', 'groups', 'songs'])) };
/**
 * Shared by votes on posts and on questions, which accept these three numbers and no other weight.
 */
const vote = oneOf([1, 0, -1]);

/** What each function accepts. The compiler compares it with the types of the requests. */
export const REQUESTS: { readonly [Name in ServerFunctionName]: Described<ServerRequest<Name>> } = {
  'http-getAppStatus': {},
  'http-postAnnouncementAction': { get: {}, 'mark-read': { announcementId: id } },

  'http-postStudioAction': {
    create: {
      isPrivate: optional(flag),
      bio: optional(text(LONGEST.text)),
      currentSongId: optional(id),
      isPerformance: optional(flag),
      requestId,
    },
    join: { ...studio, timeAsked: optional(number) },
    leave: studio,
    break: studio,
    resume: studio,
    ping: studio,
    foreground: studio,
    background: studio,
    dock: studio,
    undock: studio,
    preview: { ...studio, omitAudio: optional(flag) },
    end: { ...studio, endReason: oneOf(Object.keys(StudioEndReasonMessage) as StudioEndReason[]) },
    teleport: { ...studio, nextStudioId: id },
    'add-activity-reaction': studio,
  },
  'http-postStudioConsumeXpBoost': {
    ...studio,
    itemType: text() as Check<string> as Check<Consumable>,
    quantity: number,
    requestId,
  },
  'http-postStudioMessage': {
    ...studio,
    messageType: oneOf(['message', 'reaction']),
    message: text(LONGEST.message),
  },
  'http-pushStudioInvite': { ...studio, invites: list(id) },
  'http-getEndOfStudioStats': studio,
  'http-postOnboardingAction': { 'studio-demo': {} },
  'http-getStatsMeCurrent': { userId: optional(id) },
  'http-getStatsLiveCurrent': { userId: optional(id), userHours: optional(number) },
  'http-getUserStudio': { userId: id },
  'http-getLiveNow': {
    categories: fewOf(
      map<ServerRequest<'http-getLiveNow'>['categories'][number]>({
        category: text(),
        limit: optional(number),
        instrument: optional(text()),
        groupId: optional(id),
        cursor,
      }),
    ),
  },
  'http-getStudioReactions': { studioIds: list(id) },

  'http-getUsers': { userIds: list(id) },
  'http-postFindContacts': {
    contacts: list(
      map<SentContact>({
        id: optional(contactText),
        contactType: optional(contactText),
        imageAvailable: optional(flag),
        nickname: optional(contactText),
        firstName: optional(contactText),
        lastName: optional(contactText),
        middleName: optional(contactText),
        company: optional(contactText),
        jobTitle: optional(contactText),
        emails: list(
          map<SentContact['emails'][number]>({
            email: contactText,
            id: contactText,
            label: optional(contactText),
          }),
        ),
        phoneNumbers: list(
          map<SentContact['phoneNumbers'][number]>({
            countryCode: optional(contactText),
            number: optional(contactText),
            digits: optional(contactText),
            id: optional(contactText),
            label: optional(contactText),
          }),
        ),
      }),
    ),
  },
  'http-postUpdateUsername': { username: text() },

  'http-postLeagueOptOut': { isOptOutLeague: flag },
  'http-postUseStreakSaver': { date: text() },
  'http-getPlayStats': { userId: id },
  'http-getListenStats': { userId: id },
  'http-getYearSummary': { userId: id },
  'http-getRankPosition': { userId: id, setId: id, rankId: id },
  'http-postUserBadgeAction': {
    'list-badges': { userId: optional(id), shouldIncludeTestQuests: optional(flag) },
    'get-unseen-badge': {},
    'mark-badge-seen': { badgeId: id },
  },

  'http-getGroups': { groupIds: list(id) },
  'http-postGroupInvite': { userId: id, groupId: id },
  'http-postLeaveFromGroup': { groupId: id, userId: id },
  'http-postBlockUsersFromGroup': { userIds: fewOf(id), groupId: id },
  'http-postGroupMemberAdmin': { groupId: id, userId: id, isAdmin: flag },
  'http-pushGroupMessage': { groupId: id, message: text(LONGEST.message), isHighlight: flag },
  'http-postUpdateUserGroups': { userId: optional(id) },
  'http-postUpdateGroupMembers': { groupId: id },

  'http-postChallengeAction': {
    get: { challengeId: optional(id) },
    join: { challengeId: id },
    'set-alert': { challengeId: id, isAlert: flag },
    leaderboard: { challengeId: optional(id), leaderboard: text(), limit: number, cursor },
    members: { challengeId: optional(id), instrument: text(), limit: number, cursor },
  },
  'http-pushChallengeMessage': { challengeId: id, message: text(LONGEST.message) },

  'http-postQuestAction': {
    get: { teamId: optional(id) },
    create: { questId: id, invitees: fewOf(id) },
    join: { questId: id, teamId: optional(id) },
    leave: {},
    'update-notifications-enabled': { teamId: id, isNotificationsEnabled: flag },
    'list-all': {},
    activities: { teamId: id, cursor, limit: optional(number) },
    'user-history': { ...questHistory, cursor, limit: optional(number) },
    'get-user-history-count': questHistory,
    'add-activity-reaction': { teamId: id, activityId: id },
  },
  'http-postChatroomAction': {
    get: { ...chat, lastReadMessageId: optional(id) },
    'read-messages': {
      ...chat,
      limit: number,
      parentId: optional(id),
      lastReadMessageId: optional(id),
      cursor,
    },
    'send-message': {
      ...chat,
      body: optional(text(LONGEST.message)),
      imageUrl: optional(text(LONGEST.address)),
      parentId: optional(id),
      requestId,
    },
    'delete-message': { ...chat, messageId: id },
    'add-reaction': { ...chat, messageId: id, value: text() },
    'delete-reaction': { ...chat, messageId: id, value: text() },
    leave: { chatroomId: id },
    'update-notifications-enabled': { chatroomId: id, isNotificationsEnabled: flag },
  },

  'http-getRewards': {},
  'http-postClaimReward': { source: text(), rewardId: optional(id), requestId },
  'http-getInventory': {},
  'http-getStorefront': {},
  'http-postBuyItem': {
    id,
    unitPrice: number,
    quantity: number,
    currency: optional(oneOf(Object.values(Currency))),
    requestId,
  },

  'http-getAlgoliaToken': search,
  'http-getMeilisearchToken': search,

  'http-getRecordings': {
    songId: optional(id),
    studioId: optional(id),
    passage: optional(text(LONGEST.text)),
    isFavorite: optional(flag),
    cursor,
  },
  'http-getSongsWithRecordings': { cursor, excludeRecordingsWithoutSong: flag },
  'http-postCreateRecording': {
    ...studio,
    instrument: text(),
    tags: fewOf(text()),
    songId: id,
    isPrivate: flag,
  },
  'http-postDeleteRecording': { recordingId: id },
  'http-postEditRecording': {
    recordingId: id,
    passage: optional(text(LONGEST.text)),
    note: optional(text(LONGEST.message)),
    songId: optional(id),
    isFavorite: optional(flag),
  },
  'http-getSongPosts': { songId: id, parentPostId: optional(id), questionId: optional(id), cursor },
  'http-getSongQuestions': { songId: id, cursor },
  'http-getSongPlayers': { songId: id, orderBy: oneOf(['totalMinutes', 'timeUpdated']), cursor },
  'http-postAddSongPost': {
    body: text(LONGEST.text),
    songId: id,
    parentPostId: id,
    questionId: id,
    mediaUrls: fewOf(text(LONGEST.address)),
    relatedWorks: fewOf(id),
    tags: fewOf(text()),
    instrument: text(),
    requestId,
  },
  'http-postAddSongQuestion': {
    body: text(LONGEST.text),
    instrument: optional(text()),
    songId: id,
    requestId,
  },
  'http-postDeleteSongPost': { postId: id },
  'http-postDeleteSongQuestion': { questionId: id },
  'http-postVoteSongPost': { postId: id, vote },
  'http-postVoteSongQuestion': { questionId: id, vote },
  'http-postUserSong': {
    songData: map<Partial<SongMinRecord>>({
      id: optional(id),
      name: optional(text(LONGEST.text)),
      composer: optional(text(LONGEST.text)),
      songType: optional(oneOf(Object.values(WorkType).filter((type) => typeof type === 'number'))),
      imageUrl: optional(text(LONGEST.address)),
      source: optional(text()),
    }),
    requestId,
  },
  'http-getSpotifySearch': { query: text(LONGEST.text) },
};
