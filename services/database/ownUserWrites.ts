import { USER_FIELDS } from '@/data/users/contract/userFields';
import type { Write } from './Write';

export function isOwnUserWrite({ uid, ids, before, after, changed }: Write): boolean {
  if (ids[0] !== uid || !after) return false;
  const isNew = before === undefined;
  return changed.every((field) => {
    const value = after[field];
    switch (field) {
      // These three can only be set when the account is created.
      case 'age':
      case 'createdAt':
        return isNew;
      case 'isTeacher':
        return isNew && value === false;
      case 'invitations':
        // Each invite code uses up one invitation.
        return !isNew && value === Number(before.invitations) - 1 && value >= 0;
      case 'invitedUser':
        return !before?.invitedUser && value !== uid;
      default:
        return field in USER_FIELDS;
    }
  });
}
