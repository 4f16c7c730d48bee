import { closeToTabs, goTo } from '@/base/navigation/navigate';

/** Back leads from the chat to the tabs, not through the steps of creating the group. */
export function openNewGroup(groupId: string): void {
  closeToTabs();
  goTo('GroupChat', { groupId });
}
