import type { QuestActivity } from '@/data/quests/contract/QuestActivity';
import { isQuestActivity, isStudioActivity } from '@/data/quests/contract/quests';
import { QuestActivityReaction } from './QuestActivityReaction';
import { type StudioActivity, StudioActivityReaction } from './StudioActivityReaction';

/** Applause for whatever somebody did, in a quest team or in a studio. */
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
