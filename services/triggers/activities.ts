import {
  type QuestActivity,
  type QuestActivityMetadata,
  QuestActivityType,
} from '@/data/quests/contract/QuestActivity';
import { Consumable } from '@/data/shop/contract/items';
import type { Events, ServiceEvents } from '../Events';
import { toTenths } from '../progress/xpRules';

/** `metadata` adds up everything of this type that the user has done in the studio. */
interface StudioActivity extends Required<Pick<QuestActivity, 'id' | 'type' | 'userId' | 'metadata'>> {
  studioId: string;
  /** What has been added since the last report. */
  added: Figures;
}

type Figures = Pick<QuestActivityMetadata, 'totalMinutes' | 'xp' | 'count'>;

const ITEM_ACTIVITIES: Readonly<Partial<Record<string, QuestActivityType>>> = {
  [Consumable.Flowers]: QuestActivityType.BouquetUsed,
  [Consumable.PinkBouquet]: QuestActivityType.BouquetUsed,
  [Consumable.YellowBouquet]: QuestActivityType.BouquetUsed,
  [Consumable.BlueBouquet]: QuestActivityType.BouquetUsed,
  [Consumable.Firework]: QuestActivityType.FireworkUsed,
  [Consumable.Potion]: QuestActivityType.PotionUsed,
};

/**
 * Reports what happens in studios, in the form that feeds use. When its figures change, an activity is
 * reported again with the same id.
 */
export function onStudioActivity(events: Events, react: (activity: StudioActivity) => void): void {
  const tell = (
    { studioId, studio }: ServiceEvents['studio opened'],
    { type, userId, ...figures }: Pick<QuestActivity, 'type' | 'userId'> & QuestActivity['metadata'],
    added: Figures = figures,
  ) => {
    const { authorId, tag, isPrivate, isPerformance = false, goldenHourEventId } = studio;
    react({
      id: [studioId, userId, figures.itemType ?? type].join('-'),
      type,
      userId,
      studioId,
      added,
      metadata: {
        studioId,
        studioAuthorId: authorId,
        instrument: tag,
        isPrivate,
        isPerformance,
        ...figures,
        ...(goldenHourEventId && { goldenHourEventId }),
      },
    });
  };

  events.on('studio completed', ({ minutes, xp, ...event }) =>
    tell(event, {
      type: QuestActivityType.StudioPlay,
      userId: event.studio.authorId,
      totalMinutes: minutes,
      xp: toTenths(xp),
    }),
  );
  events.on('visit completed', ({ uid, minutes, xp, total, ...event }) => {
    if (!minutes && !xp) return; // a short look into a studio that they have visited before
    tell(
      event,
      {
        type: QuestActivityType.StudioListen,
        userId: uid,
        totalMinutes: total.minutes,
        xp: toTenths(total.xp),
      },
      { totalMinutes: minutes, xp: toTenths(xp) },
    );
  });
  events.on('boost used', ({ uid, itemType, quantity, ...event }) => {
    const type = ITEM_ACTIVITIES[itemType];
    if (!type) return;
    const count = (event.studio.xpBoosts ?? [])
      .filter((boost) => boost.userId === uid && boost.itemType === itemType)
      .reduce((sum, { quantity }) => sum + quantity, 0);
    tell(event, { type, userId: uid, itemType, count }, { count: quantity });
  });
}
