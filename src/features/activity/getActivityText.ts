import { type QuestActivityMetadata, QuestActivityType } from '@/data/quests/contract/QuestActivity';
import { INVENTORY_MAP } from '@/data/shop/contract/INVENTORY_MAP';
import { formatNumberToString, formatPluralString } from '@/format/numbers';

type Activity = { type: QuestActivityType; metadata?: QuestActivityMetadata };

const { StudioListen, StudioVisit, StudioPlay, TeamJoin, TeamLeave, BouquetUsed, FireworkUsed, PotionUsed } =
  QuestActivityType;

const nameItems = ({ itemType = '', count = 1 }: QuestActivityMetadata): string =>
  formatPluralString(count, INVENTORY_MAP[itemType]?.title ?? 'item');

/** Continues a sentence that starts with the user's name. `playerName` is the player whose studio it was. */
export function getActivityText({ type, metadata = {} }: Activity, playerName?: string): string {
  switch (type) {
    case StudioListen:
    case StudioVisit:
      return `listened to ${playerName || 'a studio'}`;
    case StudioPlay:
      return `${metadata.isPerformance ? 'performed' : 'played'} in a ${metadata.isPrivate ? 'private ' : ''}studio`;
    case TeamJoin:
      return 'joined the team';
    case TeamLeave:
      return 'left the team';
    case BouquetUsed:
    case FireworkUsed:
      return `used ${nameItems(metadata)}${playerName ? ` in ${playerName}'s studio` : ''}`;
    case PotionUsed:
      return `used ${nameItems(metadata)} in their studio`;
    default:
      return '';
  }
}

const WITH_FIGURES: readonly QuestActivityType[] = [
  StudioListen,
  StudioPlay,
  BouquetUsed,
  FireworkUsed,
  PotionUsed,
];

/** "25 mins • 1,250 XP"; a part without a value is left out. */
export function getActivityFigures({ type, metadata = {} }: Activity): string {
  if (!WITH_FIGURES.includes(type)) return '';
  const { totalMinutes, xp } = metadata;
  return [totalMinutes && `${totalMinutes} mins`, xp && `${formatNumberToString(xp)} XP`]
    .filter(Boolean)
    .join(' • ');
}
