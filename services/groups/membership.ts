import type { DocumentData } from '@/platform/database/Database';
import { isMember } from '../access/relations';
import type { StoredUser } from '../records';
import type { Services } from '../Services';

/** The preview of a group shows this many members. */
export const SHOWN_FACES = 12;

const memberPath = (groupId: string, uid: string) => `groups/${groupId}/group_members/${uid}`;
const invitePaths = (groupId: string, uid: string) => [
  `groups/${groupId}/group_invites/${uid}`,
  `users/${uid}/user_group_invites/${groupId}`,
];

export function getStanding({ store }: Pick<Services, 'store'>, groupId: string, uid: string) {
  const has = (path: string) => store.get(path) !== undefined;
  return {
    isMember: has(memberPath(groupId, uid)),
    isInvited: has(`groups/${groupId}/group_invites/${uid}`),
    isBlocked: has(`groups/${groupId}/group_blocked/${uid}`),
    /** Removed by an administrator: only an invitation lets this person in again. */
    isRemoved: has(`groups/${groupId}/group_removed/${uid}`),
  };
}

function countMembers({ store }: Services, groupId: string): void {
  const members = store.all(`groups/${groupId}/group_members`);
  const faces = members
    .slice(0, SHOWN_FACES)
    .map(({ id }) => store.get<StoredUser>(`users/${id}`)?.avatarUrl);
  store.update(`groups/${groupId}`, {
    memberCount: members.length,
    memberAvatars: faces.filter((face) => face),
  });
}

/** Adds the user to the group's members, and the group to the user's own list. */
export function joinGroup(
  services: Services,
  groupId: string,
  uid: string,
  { isFounder = false } = {},
): void {
  const { store, clock } = services;
  const group = store.get(`groups/${groupId}`);
  const { isMember, isBlocked } = getStanding(services, groupId, uid);
  if (!group || group.isDeleted || isMember || isBlocked) return;
  const timeCreated = clock.date();
  const flags = { isAdmin: isFounder, isStar: false };
  store.set(memberPath(groupId, uid), {
    ...flags,
    isAlert: true,
    hideActivity: false,
    userType: 0,
    progressMinutes: 0,
    timeCreated,
  });
  // The user's list is sorted by this time, which leaves out groups that lack it.
  store.set(`users/${uid}/user_groups/${groupId}`, { lastMessageTime: timeCreated, ...group, ...flags });
  store.delete(`groups/${groupId}/group_removed/${uid}`);
  withdrawInvite(services, groupId, uid);
  countMembers(services, groupId);
}

/** The member who joined first takes over from the last administrator. */
function keepAdministrator({ store }: Services, groupId: string): void {
  const members = store
    .all<{ isAdmin: boolean; timeCreated: Date }>(`groups/${groupId}/group_members`)
    .filter(({ id }) => isMember(store, id));
  if (store.get(`groups/${groupId}`)?.isDeleted || members.some(({ data }) => data.isAdmin)) return;
  const [heir] = members.sort((a, b) => a.data.timeCreated.getTime() - b.data.timeCreated.getTime());
  if (heir) store.update(heir.path, { isAdmin: true });
}

/** Removes a member or withdraws an invitation, and tells the user's devices. */
export function leaveGroup(services: Services, groupId: string, uid: string): void {
  const { store, channels } = services;
  withdrawInvite(services, groupId, uid);
  if (!getStanding(services, groupId, uid).isMember) return;
  store.delete(memberPath(groupId, uid));
  store.delete(`users/${uid}/user_groups/${groupId}`);
  countMembers(services, groupId);
  keepAdministrator(services, groupId);
  const type = 'LEAVE_CHANNEL';
  const channel = `group.members.${groupId}`;
  channels.publish(uid, { channel, message: { type, uid }, customMessageType: type });
}

export function inviteToGroup(
  { store, clock }: Services,
  groupId: string,
  uid: string,
  invitedBy: string,
): void {
  const [inGroup = '', inOwnList = ''] = invitePaths(groupId, uid);
  const invitation: DocumentData = { invitedBy, timeCreated: clock.date() };
  store.set(inGroup, { ...invitation, isAccepted: false, isDenied: false, isRemoved: false });
  store.set(inOwnList, invitation);
}

export function withdrawInvite({ store }: Services, groupId: string, uid: string): void {
  for (const path of invitePaths(groupId, uid)) store.delete(path);
}
