import { closeToTabs, goTo } from '@/base/navigation/navigate';

/** Back leads from the chat to the tabs, not to the way there. */
export function openNewGroup(groupId: string): void {
  closeToTabs();
  goTo('GroupChat', { groupId });
}
