import type { Stored } from '@/data/contract/Stored';
import type { DocumentData } from '@/platform/database/Database';
import { ServiceError } from '@/platform/ServiceError';

export interface GroupRecord {
  id: string;
  name: string;
  description: string;
  avatarUrl: string;
  memberCount: number;
  memberAvatars: string[];
  /** Who founded the group. */
  authorId: string;
  /** Absent while nobody has written. */
  lastMessageTime?: Date;
  isPublic: boolean;
  purpose: string;
  /** One text, not a list. */
  tags: string;
  instruments: string[];
  level: string;
  spotlightIndex: number;
  timeCreated: Date;
  isDeleted: boolean;
}

/** Reads a group, and also the copy of it in a user's own list. */
export function groupConverter(data: DocumentData | undefined, id: string): GroupRecord {
  if (!data) throw new ServiceError('not-found', 'No data found in request');
  const group = data as Stored<GroupRecord>;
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

/** What the app writes of a group; the rest is the backend's. */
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
