import { INVENTORY_MAP } from '@/data/shop/contract/INVENTORY_MAP';
import { Consumable } from '@/data/shop/contract/items';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { getPlayerMultiplier } from '@/features/studio/engine/public/studioBoosts';
import { getRunningBoosts, getViewBeforeChoice, type ViewState } from './timerSheetViews';

interface Situation {
  view: ViewState;
  studio: StudioRecord;
  selected?: Consumable;
  hasPotion: boolean;
  /** Whether any of the selected item are left. */
  hasSelected: boolean;
}

interface TimerSheetTexts {
  title: string;
  body: string;
  primary?: { text: string; action: 'break' | 'potion' | 'selected' };
  /** Whether "Boost studio" is offered. */
  secondary?: boolean;
  /** View that "Go back" leads to. It replaces "Boost studio". */
  back?: ViewState;
}

const POTION = INVENTORY_MAP[Consumable.Potion];

const CHOICES: Partial<Record<Consumable, { title: string; body: string }>> = {
  [Consumable.Potion]: {
    title: 'Boost your XP',
    body: 'Temporarily boost XP for yourself with a magical potion.',
  },
  [Consumable.FireglowOrb]: {
    title: 'Boost your audience',
    body: 'Temporarily boost XP for your audience with a fireglow orb.',
  },
};

const NO_CHOICE = {
  title: 'Boost your studio',
  body: 'Select an item in your inventory to temporarily boost XP for yourself or for your audience.',
};

export function getTimerSheetTexts({
  view,
  studio,
  selected,
  hasPotion,
  hasSelected,
}: Situation): TimerSheetTexts {
  const running = getRunningBoosts(studio);
  const takeBreak = studio.isPerformance ? undefined : ({ text: 'Take a break', action: 'break' } as const);
  switch (view) {
    case 'timer_default':
      return {
        title: 'Studio timer',
        body: 'Counts your total, active practice time.',
        primary: takeBreak,
        secondary: true,
      };
    case 'consume_potion_sheet':
      return {
        title: 'Boost your XP in studio',
        body: `${hasPotion ? '' : 'Buy XP potions from the Shop using tokens. '}${POTION?.bio}`,
        primary: hasPotion ? { text: `Use an ${POTION?.title}`, action: 'potion' } : undefined,
        back: running.bouquet ? 'timer_bouquet_active' : 'timer_default',
      };
    case 'consume_boosts_sheet': {
      const isRunning = selected === Consumable.Potion ? running.potion : running.orb;
      return {
        ...((selected && CHOICES[selected]) ?? NO_CHOICE),
        primary:
          selected && hasSelected && !isRunning
            ? { text: `Use a ${INVENTORY_MAP[selected]?.title}`, action: 'selected' }
            : undefined,
        back: getViewBeforeChoice(running),
      };
    }
    default:
      return {
        title: 'XP boost countdown',
        body: `You're earning ${getPlayerMultiplier(studio)}x XP right now.`,
        primary: takeBreak,
        secondary: view === 'timer_bouquet_active' || !(running.potion && running.orb),
      };
  }
}
