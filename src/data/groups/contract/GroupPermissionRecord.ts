import type { Stored } from '@/data/contract/Stored';
import type { DocumentData } from '@/platform/database/Database';

/** The signed-in user's membership of a group. */
export interface GroupPermissionRecord {
  isAdmin: boolean;
  /** 0 for a member, -1 for somebody who isn't. */
  userType: number;
  isAlert: boolean;
  /** Listed before the other groups. */
  isStar: boolean;
  /** Left out of the group's practice leaderboard. */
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
