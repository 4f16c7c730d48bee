import { isDefined } from '@/data/format/isDefined';
import type { QuestActivity } from '@/data/quests/contract/QuestActivity';

/** An activity as sent has its XP in tenths. */
export function toQuestActivity(sent: QuestActivity): QuestActivity {
  const xp = sent.metadata?.xp;
  return isDefined(xp) ? { ...sent, metadata: { ...sent.metadata, xp: xp * 10 } } : sent;
}
