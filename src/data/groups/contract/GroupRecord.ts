import { readStored } from '@/data/contract/fields';
import type { DocumentData } from '@/platform/database/Database';
import { ServiceError } from '@/platform/ServiceError';
import { GROUP_FIELDS } from './groupFields';

export interface GroupRecord {
  id: string;
  name: string;
  description: string;
  avatarUrl: string;
  memberCount: number;
  memberAvatars: string[];
  /** Who founded the group. Empty once that account is deleted: any administrator can then delete the group. */
  authorId: string;
  /** Absent until the first message. */
  lastMessageTime?: Date;
  isPublic: boolean;
  purpose: string;
  /** A single text, not a list. */
  tags: string;
  instruments: string[];
  level: string;
  spotlightIndex: number;
  timeCreated: Date;
  isDeleted: boolean;
}

export function groupConverter(data: DocumentData | undefined, id: string): GroupRecord {
  if (!data) throw new ServiceError('not-found', 'No data found in request');
  const group = readStored<GroupRecord>(data, GROUP_FIELDS);
  return {
    id,
    name: group.name ?? '',
    description: group.description ?? '',
    avatarUrl: group.avatarUrl ?? '',
    memberCount: group.memberCount ?? 1,
    memberAvatars: group.memberAvatars ?? [],
    authorId: group.authorId ?? '',
    lastMessageTime: group.lastMessageTime ?? undefined,
    isPublic: group.isPublic ?? false,
    purpose: group.purpose ?? '',
    tags: group.tags ?? '',
    instruments: group.instruments ?? [],
    level: group.level ?? '',
    spotlightIndex: group.spotlightIndex ?? -1,
    timeCreated: group.timeCreated ?? new Date(),
    isDeleted: group.isDeleted ?? false,
  };
}

export type GroupForm = Pick<GroupRecord, 'name' | 'description'> &
  Partial<Pick<GroupRecord, 'avatarUrl' | 'isPublic' | 'level' | 'purpose' | 'tags' | 'instruments'>>;

/** The fields that the app writes. The backend sets the others. */
export const toGroupDocument = (group: GroupForm) => ({
  name: group.name.trim(),
  description: group.description.trim(),
  avatarUrl: group.avatarUrl ?? '',
  isPublic: group.isPublic ?? false,
  level: group.level ?? '',
  purpose: group.purpose ?? '',
  tags: group.tags ?? '',
  instruments: group.instruments ?? [],
});
