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
