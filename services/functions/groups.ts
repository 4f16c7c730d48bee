/*
 * Answers requests about groups: reading them, refreshing copied data, inviting, leaving, blocking
 * and appointing admins. The handlers share small helpers that read the store afresh at each call.
 * The check helpers throw, so they have to run before the first write, while join and invite
 * return a text that the invitation handler turns into an error reply. A person's relation to a
 * group comes from getStanding, and changes of membership go through joinGroup, inviteToGroup and
 * leaveGroup.
 */
import { ServiceError } from '@/platform/ServiceError';
import { isGroupAdmin } from '../access/groups';
import { isInside, mayReadBelow } from '../access/isInside';
import { hasBlocked } from '../access/relations';
import { getStanding, inviteToGroup, joinGroup, leaveGroup } from '../groups/membership';
import { readPracticeLog } from '../progress/practiceLog';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import { tellLastMessage } from '../triggers/groupMessages';
import type { FunctionHandlers } from './FunctionRegistry';

export function groupFunctions(services: Services): FunctionHandlers {
  const { store, clock } = services;

  /** A group doesn't exist for people whom it has blocked. */
  const findGroup = (groupId: string, uid: string) => {
    const group = store.get(`groups/${groupId}`);
    // Deleted, blocked and absent groups all give undefined, so callers can't tell these cases
    // apart.
    return group?.isDeleted || getStanding(services, groupId, uid).isBlocked ? undefined : group;
  };

  const getGroup = (groupId: string, uid: string) => {
    const group = findGroup(groupId, uid);
    if (!group) return null;
    // The group's own time may be that of a message which this reader doesn't see.
    const { lastMessageTime, ...shown } = group;
    // Readers who may not read below the group get it without any message time. For the others
    // tellLastMessage supplies the fields about the last message, and since it is spread last, its
    // values win over the group's own.
    if (!lastMessageTime || !mayReadBelow(store, `groups/${groupId}`, uid)) return shown;
    return { ...shown, ...tellLastMessage(store, groupId, uid) };
  };

  const checkAdmin = (groupId: string, uid: string) => {
    if (isGroupAdmin(store, groupId, uid)) return;
    throw new ServiceError('permission-denied', 'Only admins of the group do that.');
  };

  /** The founder alone can delete the group, so nobody takes the group away from them. */
  const checkFounder = (groupId: string, userIds: readonly string[]) => {
    // Passes when the founder isn't in the list. One founder among several ids is enough to refuse
    // the whole request.
    if (!userIds.includes(String(store.get(`groups/${groupId}`)?.authorId))) return;
    throw new ServiceError('failed-precondition', 'The founder stays an admin of the group.');
  };

  /** Returns an error text for the user if joining isn't possible. */
  const join = (groupId: string, uid: string): string | undefined => {
    const { isMember, isInvited, isRemoved } = getStanding(services, groupId, uid);
    // Joining twice counts as success, without a second write.
    if (isMember) return;
    // An invitation outweighs both a private group and an earlier removal. Without one, a removed
    // person can't return even to a public group.
    if (!isInvited && (isRemoved || !findGroup(groupId, uid)?.isPublic)) {
      return 'You need an invitation to join this group.';
    }
    joinGroup(services, groupId, uid);
  };

  const invite = (groupId: string, uid: string, invitedBy: string): string | undefined => {
    const { isMember, isInvited, isBlocked } = getStanding(services, groupId, uid);
    const person = store.get<StoredUser>(`users/${uid}`);
    // Membership is tested first, so that a member gets this more exact text and not the general
    // refusal below.
    if (isMember) return `${person?.name ?? 'This person'} is already a member.`;
    if (!person || person.isDeleted || isBlocked || hasBlocked(store, uid, invitedBy)) {
      return 'This person can’t be invited.';
    }
    // A repeated invitation is reported as a success, but the first one stays as it is, with its
    // original inviter.
    if (!isInvited) inviteToGroup(services, groupId, uid, invitedBy);
  };

  return {
    'http-getGroups': ({ groupIds }, uid) => ({
      groups: Object.fromEntries([...new Set(groupIds)].map((id) => [id, getGroup(id, uid)])),
    }),

    /** A user's list of groups holds copies, because it is sorted by the groups' fields. */
    'http-postUpdateUserGroups': (_request, uid) => {
      for (const { id } of store.all(`users/${uid}/user_groups`)) {
        const group = store.get(`groups/${id}`);
        // Merging keeps fields that only the user's copy has. A group that is no longer in the
        // store is skipped, so its copy stays unchanged.
        if (group) store.set(`users/${uid}/user_groups/${id}`, group, { merge: true });
      }
      return {};
    },

    /** Each member's week begins in their own time zone. */
    'http-postUpdateGroupMembers': ({ groupId }, uid) => {
      if (!mayReadBelow(store, `groups/${groupId}`, uid)) return {};
      for (const { id, path, data } of store.all(`groups/${groupId}/group_members`)) {
        const { thisWeek } = readPracticeLog(store, clock.now(), id, 'user_studios_played');
        const progressMinutes = thisWeek.reduce((sum, { totalMinutes }) => sum + totalMinutes, 0);
        // Writes only when the sum differs: sessions of 20 and 15 minutes give 35, and a member
        // entry that already says 35 is left alone.
        if (progressMinutes !== data.progressMinutes) store.update(path, { progressMinutes });
      }
      return {};
    },

    /** Callers who pass their own id join the group. Only administrators invite people to a private group. */
    'http-postGroupInvite': ({ groupId, userId }, uid) => {
      const group = findGroup(groupId, uid);
      // In a public group everyone inside may invite, otherwise admins alone. This doesn't matter
      // for callers who name themselves, since join makes its own checks.
      const mayInvite = group?.isPublic
        ? isInside(store, `groups/${groupId}`, uid)
        : isGroupAdmin(store, groupId, uid);
      // The group is looked up for the caller, so someone whom it has blocked learns only that it
      // no longer exists, even with an invitation. An undefined message means success.
      const message = !group
        ? 'This group no longer exists.'
        : userId === uid
          ? join(groupId, uid)
          : mayInvite
            ? invite(groupId, userId, uid)
            : 'Only members of the group can invite others.';
      return message ? { status: 'error', message } : { status: 'success' };
    },

    'http-postLeaveFromGroup': ({ groupId, userId }, uid) => {
      // This comes before the branch, so it also stops founders from leaving by themselves.
      checkFounder(groupId, [userId]);
      if (userId !== uid) {
        checkAdmin(groupId, uid);
        // Only a removal by someone else leaves this entry. People who go of their own accord get
        // none.
        store.set(`groups/${groupId}/group_removed/${userId}`, { timeCreated: clock.date() });
      }
      leaveGroup(services, groupId, userId);
      return {};
    },

    'http-postBlockUsersFromGroup': ({ groupId, userIds }, uid) => {
      checkAdmin(groupId, uid);
      checkFounder(groupId, userIds);
      // The whole list is tested before the loop, so one admin in it means that nobody is blocked,
      // rather than only those who came before the admin.
      if (userIds.some((userId) => isGroupAdmin(store, groupId, userId))) {
        throw new ServiceError('failed-precondition', 'Admins can’t be blocked.');
      }
      for (const userId of userIds) {
        leaveGroup(services, groupId, userId);
        store.set(`groups/${groupId}/group_blocked/${userId}`, { timeCreated: clock.date() });
      }
      return {};
    },

    'http-postGroupMemberAdmin': ({ groupId, userId, isAdmin }, uid) => {
      checkAdmin(groupId, uid);
      // Callers can't change their own admin flag, so an admin can't step down by this route.
      if (userId === uid || !isInside(store, `groups/${groupId}`, userId)) {
        throw new ServiceError('failed-precondition', 'Only other members can be made admins.');
      }
      // Needed only when the right is taken away, as granting it to the founder does no harm.
      if (!isAdmin) checkFounder(groupId, [userId]);
      store.update(`groups/${groupId}/group_members/${userId}`, { isAdmin });
      return {};
    },
  };
}
