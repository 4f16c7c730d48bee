import type { GroupForm } from '@/data/groups/contract/GroupRecord';

/** A group in the making. Its picture's address is "loading" while the picture goes up. */
export type NewGroup = Required<GroupForm>;

/** What the steps of founding a group share. */
export interface GroupCreation {
  group: NewGroup;
  onChange: (fields: Partial<NewGroup>) => void;
  isSubmitting: boolean;
  setSubmitting: (isSubmitting: boolean) => void;
}
