import type { UserNotification } from '@/data/news/contract/UserNotification';
import type { StoredUser } from '../records';
import type { Services } from '../Services';

interface Notice {
  type: { id: number };
  authorId: string;
  hasAction?: boolean;
  itemId?: string;
  groupName?: string;
  extraData?: UserNotification['extraData'];
}

/** Adds a notification to somebody's feed. */
export function notify(
  { store, clock }: Pick<Services, 'store' | 'clock'>,
  uid: string,
  notice: Notice,
): void {
  const { type, authorId, hasAction = false, itemId = '', groupName = '', extraData } = notice;
  const author = store.get<StoredUser>(`users/${authorId}`);
  if (!author || !store.get(`users/${uid}`)) return;
  store.add(`users/${uid}/notifications`, {
    author: { id: authorId },
    authorName: author.name,
    authorAvatarUrl: author.avatarUrl ?? '',
    notificationType: type.id,
    timeCreated: clock.date(),
    isNew: true,
    hasAction,
    itemId,
    groupName,
    ...(extraData && { extraData }),
  });
}
