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
