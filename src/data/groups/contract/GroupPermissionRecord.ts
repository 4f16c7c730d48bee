import type { Stored } from '@/data/contract/storedValues';
import type { DocumentData } from '@/platform/database/Database';

/** The signed-in user's membership in a group. */
export interface GroupPermissionRecord {
  isAdmin: boolean;
  /** 0 for members, -1 for everybody else. */
  userType: number;
  isAlert: boolean;
  /** The group is listed before the user's other groups. */
  isStar: boolean;
  /** The user is hidden on the group's practice leaderboard. */
  hideActivity: boolean;
}

export function permissionConverter(data: DocumentData): GroupPermissionRecord {
  const member = data as Stored<GroupPermissionRecord>;
  return {
    isAdmin: member.isAdmin ?? false,
    userType: member.userType ?? 0,
    isAlert: member.isAlert ?? false,
    isStar: member.isStar ?? false,
    hideActivity: member.hideActivity ?? false,
  };
}
