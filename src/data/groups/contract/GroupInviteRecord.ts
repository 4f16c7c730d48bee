import type { DocumentData } from '@/platform/database/Database';

/** An invitation to a group that the signed-in user hasn't answered. Other stored fields stay as they are. */
export interface GroupInviteRecord extends DocumentData {
  groupId: string;
  /** Who invited. */
  authorId?: string;
  inviteTimeCreated: Date;
}

export function groupInviteConverter(data: DocumentData, groupId: string): GroupInviteRecord {
  const { invitedBy, timeCreated } = data as { invitedBy?: string; timeCreated?: Date | null };
  return { ...data, groupId, authorId: invitedBy, inviteTimeCreated: timeCreated ?? new Date() };
}
