import { Consumable } from '@/data/shop/contract/items';
import { BoostInventoryItem } from './BoostInventoryItem';
import type { RunningBoosts } from './timerSheetViews';

interface Props {
  running: RunningBoosts;
  selected?: Consumable;
  count: (itemType: Consumable) => number;
  onSelect: (itemType: Consumable) => void;
}

/** The boosts that aren't running yet. Once one is selected, only that one is shown. */
export function BoostChoice({ running, selected, count, onSelect }: Props) {
  const rows = [
    { itemType: Consumable.FireglowOrb, subtitle: 'Audience boost', isRunning: running.orb },
    { itemType: Consumable.Potion, subtitle: 'Player boost', isRunning: running.potion },
  ];
  return rows
    .filter(({ itemType, isRunning }) => !isRunning && (selected === undefined || selected === itemType))
    .map(({ itemType, subtitle }) => {
      const inventoryCount = count(itemType);
      return (
        <BoostInventoryItem
          key={itemType}
          itemType={itemType}
          subtitle={subtitle}
          inventoryCount={inventoryCount}
          onPress={inventoryCount > 0 ? () => onSelect(itemType) : undefined}
        />
      );
    });
}
