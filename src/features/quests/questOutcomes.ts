import { QuestEndReason } from '@/data/quests/contract/quests';
import type { ColorName } from '@/theme/Colors';

interface Outcome {
  /** In a list of quests. */
  word: string;
  /** On the team's own page, above the time that it took. */
  status: string;
  color: ColorName;
}

/** By the reason for a quest's end; a later version of the backend may send others. */
export const QUEST_OUTCOMES: Readonly<Partial<Record<string, Outcome>>> = {
  [QuestEndReason.Completed]: { word: 'Completed', status: 'Completed in', color: 'Cobalt' },
  [QuestEndReason.Expired]: { word: 'Expired', status: 'Incomplete', color: 'Ruby' },
  [QuestEndReason.Forfeited]: { word: 'Forfeited', status: 'Forfeited', color: 'Ruby' },
};
