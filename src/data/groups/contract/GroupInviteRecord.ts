import type { DocumentData } from '@/platform/database/Database';

/** A pending invitation of the signed-in user to a group, with all of its stored fields. */
export interface GroupInviteRecord extends DocumentData {
  groupId: string;
  /** Who sent the invitation. */
  authorId?: string;
  inviteTimeCreated: Date;
}

export function groupInviteConverter(data: DocumentData, groupId: string): GroupInviteRecord {
  const { invitedBy, timeCreated } = data as { invitedBy?: string; timeCreated?: Date | null };
  return { ...data, groupId, authorId: invitedBy, inviteTimeCreated: timeCreated ?? new Date() };
}
