import { goTo } from '@/base/navigation/navigate';
import {
  isGroupNotification,
  isProfileNotification,
  isQuestNotification,
  isWorkNotification,
} from '@/data/news/contract/notifications';
import type { UserNotification } from '@/data/news/contract/UserNotification';
import { useUserStore } from '@/data/users/viewedUser';

export function openNotification(item: UserNotification, group?: { id: string }): void {
  const { authorId, itemId } = item;
  if (isProfileNotification(item)) {
    useUserStore.getState().updateUid(authorId);
    goTo('Profile', { userId: authorId });
  } else if (itemId === '') {
    return;
  } else if (isQuestNotification(item)) {
    goTo('QuestDetails', { teamId: itemId, showErrorToast: true });
  } else if (isGroupNotification(item)) {
    if (group) goTo('GroupPreview', { groupId: group.id });
  } else if (isWorkNotification(item)) {
    goTo('Work', { songId: itemId });
  }
}
