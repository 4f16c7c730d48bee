/*
 * Builds the documents of the seed groups: the group, its memberships, its chat and its open
 * invitations. toGroupDocument makes the shared part once per group, and makeGroupDocuments stores
 * it under the group and copies it into the list of each member. Played studios supply the
 * practice minutes of the last seven days.
 */
import { DAY, HOUR } from '@/format/durations';
import type { DocumentData } from '@/platform/database/Database';
import { SHOWN_FACES } from '../groups/membership';
import { getLastMessageTime, makeChatDocuments } from './groupChats';
import { GROUP_INVITATIONS, GROUPS, type SeedGroup } from './groups';
import { toPortraitAddress } from './people';
import type { PlayedStudio } from './playStudios';
import type { Documents } from './SeedData';

function toGroupDocument(group: SeedGroup, now: Date): DocumentData {
  const { name, description, purpose, level, tags, instruments, isPublic, members } = group;
  return {
    name,
    description,
    purpose,
    level,
    tags,
    instruments: [...instruments],
    isPublic,
    avatarUrl: `/pictures/groups/${group.id}.svg`,
    authorId: members[0],
    memberCount: members.length,
    memberAvatars: members.slice(0, SHOWN_FACES).map(toPortraitAddress),
    ...getLastMessageTime(group, now),
    timeCreated: new Date(now.getTime() - group.weeksOld * 7 * DAY),
    isDeleted: false,
  };
}

export function makeGroupDocuments(studios: readonly PlayedStudio[], now: Date): Documents {
  const documents: Documents = {};
  const lastWeek = studios.filter(({ start }) => now.getTime() - start.getTime() < 7 * DAY);

  for (const group of GROUPS) {
    const stored = toGroupDocument(group, now);
    documents[`groups/${group.id}`] = stored;
    for (const [index, uid] of group.members.entries()) {
      const isAdmin = index < 2;
      // Only the founder of a private group gets the star, while the first two members are
      // administrators in any group.
      const isStar = index === 0 && !group.isPublic;
      // Members join a day apart in list order: in a group 2 weeks old, the member at index 3
      // joined 14 - 3 = 11 days ago. A group therefore needs more days than members.
      const timeCreated = new Date(now.getTime() - (group.weeksOld * 7 - index) * DAY);
      documents[`groups/${group.id}/group_members/${uid}`] = {
        isAdmin,
        isStar,
        isAlert: true,
        userType: 0,
        hideActivity: group.hidden?.includes(uid) ?? false,
        progressMinutes: lastWeek
          .filter(({ author }) => author.uid === uid)
          .reduce((sum, { minutes }) => sum + minutes, 0),
        timeCreated,
      };
      // The order of the fields matters: the join time stands in for the last message until the
      // stored group, spread after it, brings a real one. A group without messages keeps the join
      // time.
      documents[`users/${uid}/user_groups/${group.id}`] = {
        lastMessageTime: timeCreated,
        ...stored,
        isAdmin,
        isStar,
      };
    }
    Object.assign(documents, makeChatDocuments(group, now));
  }

  // Each invitation is stored twice, for the invited user and for the group; only the group's copy
  // carries the state of the answer.
  for (const { groupId, uid, invitedBy, hoursAgo } of GROUP_INVITATIONS) {
    const invitation = { invitedBy, timeCreated: new Date(now.getTime() - hoursAgo * HOUR) };
    documents[`users/${uid}/user_group_invites/${groupId}`] = invitation;
    documents[`groups/${groupId}/group_invites/${uid}`] = {
      ...invitation,
      isAccepted: false,
      isDenied: false,
      isRemoved: false,
    };
  }
  return documents;
}
