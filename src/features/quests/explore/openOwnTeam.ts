import { closeToTabs, goTo, goToTab } from '@/base/navigation/navigate';
import type { QuestTeamResult } from '@/data/quests/contract/Quest';

/** After joining or creating a team: back leads to the tabs, not to the way there. */
export function openOwnTeam({ team }: QuestTeamResult): void {
  if (!team?.id) {
    goToTab('Dashboard');
    return;
  }
  closeToTabs();
  goTo('QuestDetails', { teamId: team.id });
}
