import type { QuestActivity } from '@/data/quests/contract/QuestActivity';
import { isQuestActivity, isStudioActivity } from '@/data/quests/contract/quests';
import { QuestActivityReaction } from './QuestActivityReaction';
import { type StudioActivity, StudioActivityReaction } from './StudioActivityReaction';

interface Props {
  activity: QuestActivity | StudioActivity;
  whose: string;
}

export function ActivityReaction({ activity, whose }: Props) {
  if (isQuestActivity(activity)) return <QuestActivityReaction activity={activity} whose={whose} />;
  return isStudioActivity(activity) ? <StudioActivityReaction activity={activity} whose={whose} /> : null;
}
