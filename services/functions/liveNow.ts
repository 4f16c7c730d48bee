/*
 * Builds the lists of studios that are live at the moment, one page for each category asked for. A
 * category is turned into a pair of functions, one that picks studios and one that ranks them. The
 * page handler applies this pair to the studios open to the caller, leaves out those already
 * shown, cuts the result to size and only then builds the full rows. Nothing is kept between
 * requests, so the caller has to send the cursor back.
 */
import type { ServerRequest } from '@/data/contract/ServerFunctions';
import { Consumable } from '@/data/shop/contract/items';
import { NewUserCutoffDays } from '@/data/users/contract/joinDay';
import { DAY } from '@/format/durations';
import { isInside, mayReadBelow } from '../access/isInside';
import { getRelation, hasBlocked } from '../access/relations';
import { getActiveXpBoosts } from '../progress/xpBoosts';
import { findCurrentTeam } from '../quests/teams';
import type { StoredSong, StoredStudio, StoredUser } from '../records';
import type { Services } from '../Services';
import { getPresentListeners } from '../studio/getPresentListeners';
import type { FunctionHandlers } from './FunctionRegistry';

type CategoryRequest = ServerRequest<'http-getLiveNow'>['categories'][number];

interface LiveStudio {
  id: string;
  studio: StoredStudio;
  author: StoredUser;
  listeners: string[];
}

type Choice = (live: LiveStudio) => boolean;
/**
 * A higher number comes first in the list.
 */
type Ranking = (live: LiveStudio) => number;

const DEFAULT_LIMIT = 18;
const EXPERIENCED = ['advanced', 'expert'];

export function liveNowFunctions(services: Services): FunctionHandlers {
  const { store, clock } = services;
  const has = (path: string) => store.get(path) !== undefined;

  // Measured against the present time, so a person stops being new without any write to their
  // profile.
  const isNew = ({ createdAt }: StoredUser) => createdAt.getTime() > clock.now() - NewUserCutoffDays * DAY;

  /** Studios that the caller may join, except their own and those of people they have blocked. */
  const findStudios = (me: string): LiveStudio[] =>
    store.all('studios_live').flatMap(({ id }) => {
      const studio = store.get<StoredStudio>(`studios/${id}`);
      const author = studio && store.get<StoredUser>(`users/${studio.authorId}`);
      // The entry in studios_live only supplies an id. Whether the studio counts is decided by its
      // own document, so entries whose studio has ended, or whose studio or author is missing, are
      // passed over.
      if (!studio || !author || studio.isEnded || studio.authorId === me) return [];
      if (!isInside(store, `studios/${id}`, me) || hasBlocked(store, me, studio.authorId)) return [];
      return [
        { id, studio, author, listeners: getPresentListeners(store, id).map((listener) => listener.id) },
      ];
    });

  const newest: Ranking = ({ studio }) => studio.timeCreated.getTime();
  const mostHeard: Ranking = ({ listeners }) => listeners.length;

  /** The play count of the current work, or undefined if it isn't in the catalogue. */
  const getPlayCount = ({ studio }: LiveStudio) =>
    studio.currentSongId ? store.get<StoredSong>(`songs/${studio.currentSongId}`)?.playCount : undefined;

  // Returns the filter and the ranking together, so a new category needs just one case here. The
  // filters work on studios that findStudios has already checked for access and blocks, and
  // needn't repeat that.
  const choose = (me: string, { category, instrument, groupId }: CategoryRequest): [Choice, Ranking] => {
    const isFriend = (uid: string) => has(`users/${me}/friends/${uid}`);
    const isFollowed = ({ studio }: LiveStudio) => has(`users/${me}/following/${studio.authorId}`);
    const isOpen: Choice = ({ studio }) => !studio.isPrivate;
    // Without a current team the list is empty, and the team category then shows nothing.
    const teammates = findCurrentTeam(store, me)?.data.members ?? [];
    switch (category) {
      case 'instrument':
        return [({ studio }) => studio.tag === instrument, newest];
      case 'group':
        return [
          ({ studio }) =>
            mayReadBelow(store, `groups/${groupId}`, me) &&
            has(`groups/${groupId}/group_members/${studio.authorId}`),
          newest,
        ];
      case 'studio_performance':
        return [({ studio }) => studio.isPerformance === true, newest];
      case 'studio_invited':
        return [({ studio }) => studio.invites?.includes(me) === true, newest];
      case 'studio_featured':
        return [({ author }) => author.isFeatured === true, newest];
      case 'studio_popular':
        // Studios without listeners are left out entirely, not just ranked last.
        return [({ listeners }) => listeners.length > 0, mostHeard];
      case 'studio_with_friends':
        return [({ listeners }) => listeners.some(isFriend), newest];
      case 'music_in_your_library':
        return [
          ({ studio }) =>
            !!studio.currentSongId &&
            store.get(`users/${me}/user_songs/${studio.currentSongId}`)?.isRemoved === false,
          newest,
        ];
      case 'music_you_might_like':
        // A work that has been played 0 times still passes, because the test is for undefined and
        // not for a falsy value.
        return [(live) => getPlayCount(live) !== undefined, (live) => getPlayCount(live) ?? 0];
      case 'people_new':
        return [({ author }) => isNew(author), newest];
      case 'people_following':
      case 'studio_activity':
        return [isFollowed, newest];
      case 'people_popular':
        // Ranks by the author's followers, not by the listeners in the studio.
        return [isOpen, ({ author }) => author.followerCount ?? 0];
      case 'people_experienced':
        return [
          ({ author }) => EXPERIENCED.includes(author.level ?? '') || author.isTeacher === true,
          newest,
        ];
      case 'people_meet_someone_new':
        return [(live) => !isFollowed(live), newest];
      case 'people_quest_team':
        return [({ studio }) => teammates.includes(studio.authorId), newest];
      case 'teleport':
        // A private studio wouldn't let the whole audience in.
        return [(live) => isOpen(live) && isFriend(live.studio.authorId), mostHeard];
      case 'onboarding':
        return [isOpen, mostHeard];
      default:
        return [isOpen, newest];
    }
  };

  const toRow = (me: string, { id, studio, author, listeners }: LiveStudio) => {
    const {
      authorId,
      tag,
      bio = '',
      isPerformance = false,
      currentSongId,
      invites,
      goldenHourEventId,
    } = studio;
    // The name and composer come from the studio's own list of songs, whereas the play count above
    // is read from the catalogue.
    const song = currentSongId
      ? store.get<StoredSong>(`studios/${id}/studio_songs/${currentSongId}`)
      : undefined;
    // Only active orbs remain, and the row carries the last of them. Without one, the field is
    // absent rather than empty.
    const orbs = getActiveXpBoosts(studio, clock.now()).filter(
      ({ itemType }) => itemType === Consumable.FireglowOrb,
    );
    const { isBlocked, isRedacted } = getRelation(store, me, authorId);
    return {
      id,
      tag,
      bio,
      isPerformance,
      authorId,
      songName: song?.name ?? '',
      songComposer: song?.composer ?? '',
      songType: song?.songType ?? 0,
      isInvited: invites?.includes(me) ?? false,
      listenerCount: listeners.length,
      ...(orbs.length > 0 && { latestListenerXpBoost: orbs.at(-1) }),
      ...(goldenHourEventId && { goldenHourEventId }),
      name: author.name,
      avatarUrl: author.avatarUrl ?? '',
      authorBio: author.bio ?? '',
      level: author.level ?? '',
      streakCount: author.streakCount ?? 0,
      isTeacher: author.isTeacher ?? false,
      isFellow: author.isFellow ?? false,
      isNew: isNew(author),
      isBlocked,
      ...(isRedacted && { isRedacted }),
    };
  };

  const getPage = (me: string, request: CategoryRequest) => {
    const [isChosen, rank] = choose(me, request);
    // The cursor lists the studios shown so far, because the ranking changes between pages.
    const seen = Array.isArray(request.cursor) ? request.cursor : [];
    // Studios with equal rank keep the order in which the store lists them, because the sort is
    // stable.
    const found = findStudios(me)
      .filter((live) => isChosen(live) && !seen.includes(live.id))
      .sort((a, b) => rank(b) - rank(a));
    // With 40 matches and the default limit, the pages hold 18, 18 and 4 studios. The last page
    // takes all that was found, so it carries no cursor and the caller knows to stop.
    const page = found.slice(0, request.limit ?? DEFAULT_LIMIT);
    return {
      studios: page.map((live) => toRow(me, live)),
      ...(page.length < found.length && { nextCursor: [...seen, ...page.map(({ id }) => id)] }),
    };
  };

  // The reply is keyed by category, so a category that is asked for twice appears once, with the
  // later answer.
  return {
    'http-getLiveNow': ({ categories }, uid) => ({
      categories: Object.fromEntries(categories.map((request) => [request.category, getPage(uid, request)])),
    }),
    'http-getStatsLiveCurrent': (_request, uid) => ({ liveCount: findStudios(uid).length }),
  };
}
