import { createStudioInviteNotificationBody } from '@/data/news/contract/notifications';
import { Consumable, Currency } from '@/data/shop/contract/items';
import { arrayUnion, increment } from '@/platform/database/fieldOperations';
import { ServiceError } from '@/platform/ServiceError';
import { isInside } from '../access/isInside';
import { hasBlocked, isMember } from '../access/relations';
import { issueMessagingToken } from '../access/tokens';
import { sendPush } from '../mail/sendPush';
import { creditXp } from '../progress/creditXp';
import { changeInventory, takeFromInventory, toInventoryCounts } from '../progress/inventory';
import { getActiveXpBoosts, ITEM_BOOSTS } from '../progress/xpBoosts';
import { DAILY_BONUS, TOKENS_OF_DEMO, toTenths, XP_PER_MINUTE_PLAYED } from '../progress/xpRules';
import type { StoredStudio, StoredUser, StoredXpBoost } from '../records';
import type { Services } from '../Services';
import type { FunctionHandlers } from './FunctionRegistry';

const MOST_AT_ONCE = 99;
/** Boosts that last long, so only one of each kind can be active. */
const LONG_BOOSTS: readonly string[] = [Consumable.Potion, Consumable.FireglowOrb];

const DEMO_MINUTES = 5;

/** Functions for studios, except `http-postStudioAction`, which is in startStudios.ts. */
export function studioFunctions(services: Services): FunctionHandlers {
  const { store, clock } = services;

  const findOwn = (uid: string, state: Readonly<Record<string, boolean>>) =>
    store.find<StoredStudio>({
      collection: 'studios',
      where: [
        ['authorId', '==', uid],
        ...Object.entries(state).map(([field, value]) => [field, '==', value] as const),
      ],
      orderBy: [['timeCreated', 'desc']],
    });
  const findOpen = (uid: string) => findOwn(uid, { isEnded: false });
  /** Studios that ended while the player was away, which the app hasn't reported yet. */
  const findUntold = (uid: string) => findOwn(uid, { isEnded: true, isNotified: false });

  const read = (studioId: string, uid: string): StoredStudio => {
    const studio = store.get<StoredStudio>(`studios/${studioId}`);
    if (!studio) throw new ServiceError('not-found', 'No studio found');
    if (!isInside(store, `studios/${studioId}`, uid)) {
      throw new ServiceError('permission-denied', 'This studio is private.');
    }
    return studio;
  };

  const boost = (uid: string, studioId: string, itemType: string, quantity: number): string | null => {
    const studio = read(studioId, uid);
    const itemBoost = ITEM_BOOSTS.get(itemType);
    const now = clock.now();
    const active = getActiveXpBoosts(studio, now);
    if (!itemBoost) return 'This item can’t be used in a studio.';
    if (!Number.isInteger(quantity) || quantity < 1 || quantity > MOST_AT_ONCE)
      return 'Choose how many to use.';
    if (studio.isEnded) return 'This studio has ended.';
    if (
      LONG_BOOSTS.includes(itemType) &&
      (quantity > 1 || active.some((other) => other.itemType === itemType))
    ) {
      return 'Only one of these works at a time.';
    }
    if (!takeFromInventory(store, uid, itemType, quantity)) return 'You don’t have enough of these.';

    const xpBoost: StoredXpBoost = {
      itemType,
      quantity,
      userId: uid,
      boostFactor: itemBoost.boostFactor,
      timeCreated: new Date(now),
      timeExpires: new Date(now + itemBoost.duration),
    };
    store.update(`studios/${studioId}`, { xpBoosts: arrayUnion(xpBoost) });
    const listener = `studios/${studioId}/listeners/${uid}`;
    if (store.get(listener)) store.update(listener, { boostsGivenCount: increment(quantity) });
    const type = 'STUDIO_XP_BOOST_USED';
    const name = store.get<StoredUser>(`users/${uid}`)?.name ?? '';
    services.channels.publish(studio.authorId, {
      channel: `studio.${studioId}`,
      message: { type, xpBoost, activeXpBoosts: [...active, xpBoost], uid, name },
      customMessageType: type,
    });
    services.events.emit('boost used', { studioId, studio: read(studioId, uid), uid, itemType, quantity });
    return null;
  };

  return {
    'http-getStatsMeCurrent': (_request, uid) => ({
      timeAnswered: clock.date(),
      pubnubToken: issueMessagingToken(services, uid).token,
      upcoming: [...findOpen(uid), ...findUntold(uid)].map(({ id, data }) => ({
        ...data,
        id,
        isOnAir: services.onAir.has(id),
      })),
    }),

    'http-getUserStudio': ({ userId }, uid) => {
      const studio = findOpen(userId).find(({ path }) => isInside(store, path, uid));
      if (!studio) return { userStudio: null };
      return { userStudio: { id: studio.id, isStarted: true, isPrivate: studio.data.isPrivate } };
    },

    'http-getEndOfStudioStats': ({ studioId }, uid) => {
      const studio = read(studioId, uid);
      if (!studio.isEnded || studio.isReady === false) return { isReady: false };
      return {
        isReady: true,
        totalMinutes: studio.totalMinutes ?? 0,
        listenerTotalCount: studio.listenerTotalCount ?? 0,
        timeEnded: studio.timeEnded,
        xpCount: studio.xpCount ?? 0,
        bonusXpCount: studio.bonusXpCount ?? 0,
        bonusXpCountFromBoosts: studio.bonusXpCountFromBoosts ?? 0,
        bonusXpCountFromDailyProgress: studio.bonusXpCountFromDailyProgress ?? 0,
        bonusXpCountFromListeners: studio.bonusXpCountFromListeners ?? 0,
        boostsReceivedCount: studio.boostsReceivedCount ?? 0,
        rewards: studio.rewards ?? {},
      };
    },

    /** Returns what a short studio with the daily bonus would earn. Only the first demo really credits it. */
    'http-postOnboardingAction': (_request, uid) => {
      const played = DEMO_MINUTES * XP_PER_MINUTE_PLAYED;
      const rewards = `rewards/${uid}`;
      if (!store.get(rewards)?.hasFinishedDemo) {
        store.set(rewards, { hasFinishedDemo: true }, { merge: true });
        creditXp(services, uid, played + DAILY_BONUS.xp);
        changeInventory(store, uid, { [Currency.Token]: TOKENS_OF_DEMO });
      }
      return {
        isReady: true,
        totalMinutes: DEMO_MINUTES,
        listenerTotalCount: 0,
        timeEnded: clock.date(),
        xpCount: toTenths(played),
        bonusXpCount: toTenths(DAILY_BONUS.xp),
        bonusXpCountFromBoosts: 0,
        bonusXpCountFromDailyProgress: toTenths(DAILY_BONUS.xp),
        bonusXpCountFromListeners: 0,
        boostsReceivedCount: 0,
        rewards: { [Currency.Token]: { itemType: Currency.Token, count: TOKENS_OF_DEMO } },
      };
    },

    'http-postStudioConsumeXpBoost': ({ studioId, itemType, quantity }, uid) => {
      const error = boost(uid, studioId, itemType, quantity);
      return error === null
        ? { success: true, inventory: toInventoryCounts(store, uid) }
        : { success: false, error };
    },

    'http-postStudioMessage': ({ studioId, messageType }, uid) => {
      const path = `studios/${studioId}/listeners/${uid}`;
      const field = messageType === 'reaction' ? 'reactionCount' : 'commentCount';
      if (store.get(path) && isInside(store, `studios/${studioId}`, uid)) {
        store.update(path, { [field]: increment(1) });
      }
      return {};
    },

    'http-pushStudioInvite': ({ studioId, invites }, uid) => {
      const studio = read(studioId, uid);
      if (studio.isEnded) throw new ServiceError('failed-precondition', 'This studio has ended.');
      if (studio.authorId !== uid && studio.isPrivate) {
        throw new ServiceError('permission-denied', 'Only the player invites to a private studio.');
      }
      const isWelcome = (id: string) =>
        isMember(store, id) && !hasBlocked(store, id, uid) && !hasBlocked(store, studio.authorId, id);
      const invited = [...new Set(invites)].filter(isWelcome);
      store.update(`studios/${studioId}`, { invites: arrayUnion(...invited) });
      const nameOf = (id: string) => store.get<StoredUser>(`users/${id}`)?.name ?? '';
      const body = createStudioInviteNotificationBody(
        nameOf(uid),
        nameOf(studio.authorId),
        studio.authorId === uid,
        studio.isPerformance ?? false,
      );
      for (const id of invited) {
        const deepLink = `virel://studios/${studioId}`;
        sendPush(services, { from: uid, to: id }, { title: 'Virel', body, deepLink });
      }
      return {};
    },

    'http-getStudioReactions': ({ studioIds }, uid) => ({
      studios: Object.fromEntries(
        [...new Set(studioIds)]
          .filter((id) => isInside(store, `studios/${id}`, uid))
          .map((id) => {
            const claps = store.all(`studios/${id}/studio_claps`);
            const { isPrivate, bio = '' } = store.get<StoredStudio>(`studios/${id}`) ?? {};
            const reactions = {
              reactionCount: claps.length,
              hasReaction: claps.some((clap) => clap.id === uid),
            };
            return [id, { ...reactions, ...(isPrivate && { bio }) }];
          }),
      ),
    }),
  };
}
