import type { GroupForm } from '@/data/groups/contract/GroupRecord';

/** `avatarUrl` is "loading" during the upload of the picture. */
export type NewGroup = Required<GroupForm> & { id: string };

/** State shared by the steps of creating a group. */
export interface GroupCreation {
  group: NewGroup;
  onChange: (fields: Partial<NewGroup>) => void;
  isSubmitting: boolean;
  setSubmitting: (isSubmitting: boolean) => void;
}

export const GROUP_PURPOSE_SET = [
  { label: 'Motivation & inspiration', tag: 'motivation' },
  { label: 'Sharing feedback', tag: 'feedback' },
  { label: 'Tips & Tricks', tag: 'tips' },
  { label: 'Fandom', tag: 'fandom' },
  { label: 'General discussion', tag: 'general' },
] as const;

export const GROUP_LEVELS = ['all levels', 'beginner', 'intermediate', 'advanced', 'expert'] as const;
