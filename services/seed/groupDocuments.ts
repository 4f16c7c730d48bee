import { DAY, HOUR } from '@/data/format/milliseconds';
import type { DocumentData } from '@/platform/database/Database';
import { getLastMessage, makeChatDocuments } from './groupChats';
import { GROUP_INVITATION, GROUPS, type SeedGroup } from './groups';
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
    memberAvatars: members.slice(0, 3).map(toPortraitAddress),
    ...getLastMessage(group, now),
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
      const isStar = index === 0 && !group.isPublic;
      const timeCreated = new Date(now.getTime() - (group.weeksOld * 7 - index) * DAY);
      documents[`groups/${group.id}/group_members/${uid}`] = {
        isAdmin,
        isStar,
        isAlert: true,
        userType: 0,
        hideActivity: false,
        progressMinutes: lastWeek
          .filter(({ author }) => author.uid === uid)
          .reduce((sum, { minutes }) => sum + minutes, 0),
        timeCreated,
      };
      documents[`users/${uid}/user_groups/${group.id}`] = {
        lastMessageTime: timeCreated,
        ...stored,
        isAdmin,
        isStar,
      };
    }
    Object.assign(documents, makeChatDocuments(group, now));
  }

  const invitation = {
    invitedBy: GROUP_INVITATION.invitedBy,
    timeCreated: new Date(now.getTime() - 26 * HOUR),
  };
  const { groupId, uid } = GROUP_INVITATION;
  documents[`users/${uid}/user_group_invites/${groupId}`] = invitation;
  documents[`groups/${groupId}/group_invites/${uid}`] = {
    ...invitation,
    isAccepted: false,
    isDenied: false,
    isRemoved: false,
  };
  return documents;
}
