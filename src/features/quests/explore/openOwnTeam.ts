import { closeToTabs, goTo, goToTab } from '@/base/navigation/navigate';
import type { QuestTeamResult } from '@/data/quests/contract/Quest';

/** Back leads from the team to the tabs, not through the steps of joining or creating it. */
export function openOwnTeam({ team }: QuestTeamResult): void {
  if (!team?.id) {
    goToTab('Dashboard');
    return;
  }
  closeToTabs();
  goTo('QuestDetails', { teamId: team.id });
}
