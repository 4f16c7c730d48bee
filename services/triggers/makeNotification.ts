import type { UserNotification } from '@/data/news/contract/UserNotification';
import type { DocumentData } from '@/platform/database/Database';

export interface Notice {
  type: { id: number };
  authorId: string;
  hasAction?: boolean;
  itemId?: string;
  groupName?: string;
  extraData?: UserNotification['extraData'];
}

/** As stored in users/{uid}/notifications. */
export const makeNotification = (
  { type, authorId, hasAction = false, itemId = '', groupName = '', extraData }: Notice,
  author: { name: string; avatarUrl?: string },
  timeCreated: Date,
): DocumentData => ({
  author: { id: authorId },
  authorName: author.name,
  authorAvatarUrl: author.avatarUrl ?? '',
  notificationType: type.id,
  timeCreated,
  isNew: true,
  hasAction,
  itemId,
  groupName,
  ...(extraData && { extraData }),
});
