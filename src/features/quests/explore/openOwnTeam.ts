import { closeToTabs, frontRouteKey, goTo, goToTab } from '@/base/navigation/navigate';
import type { QuestTeamResult } from '@/data/quests/contract/Quest';

/**
 * Back leads from the team to the tabs, not through the steps of joining or creating it. Does nothing if the user
 * has left the page that asked for the team.
 */
export function openOwnTeam({ team }: QuestTeamResult, askingRouteKey: string): void {
  if (frontRouteKey() !== askingRouteKey) return;
  if (!team?.id) {
    goToTab('Dashboard');
    return;
  }
  closeToTabs();
  goTo('QuestDetails', { teamId: team.id });
}
