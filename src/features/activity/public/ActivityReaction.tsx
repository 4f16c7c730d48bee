import type { QuestActivity } from '@/data/quests/contract/QuestActivity';
import { isQuestActivity, isStudioActivity } from '@/data/quests/contract/quests';
import { QuestActivityReaction } from './QuestActivityReaction';
import { type StudioActivity, StudioActivityReaction } from './StudioActivityReaction';

export function ActivityReaction({
  activity,
  hideBox,
}: {
  activity: QuestActivity | StudioActivity;
  hideBox?: boolean;
}) {
  if (isQuestActivity(activity)) return <QuestActivityReaction activity={activity} hideBox={hideBox} />;
  return isStudioActivity(activity) ? <StudioActivityReaction activity={activity} hideBox={hideBox} /> : null;
}
