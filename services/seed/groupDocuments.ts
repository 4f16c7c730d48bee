import { DAY, HOUR, MINUTE } from '@/data/format/milliseconds';
import type { DocumentData } from '@/platform/database/Database';
import { GROUP_INVITATION, GROUPS, type SeedGroup, type SeedMessage } from './groups';
import { PEOPLE, type Person, toPortraitAddress } from './people';
import type { PlayedStudio } from './playStudios';
import type { Documents } from './SeedData';

function getPerson(uid: string): Person {
  const person = PEOPLE.find((candidate) => candidate.uid === uid);
  if (!person) throw new Error(`Nobody is called "${uid}"`);
  return person;
}

function toSender(uid: string) {
  const { name, isTeacher = false, isFellow = false } = getPerson(uid);
  return { uid, name, avatarUrl: toPortraitAddress(uid), isTeacher, isFellow };
}

const toReactions = (uids: readonly string[]) => uids.map((uuid) => ({ uuid, actionTimetoken: '' }));

function toMessageDocuments(group: SeedGroup, message: SeedMessage, index: number, now: Date): Documents {
  const { uid, body, hoursAgo, isHighlight = false, likes = [], replies = [] } = message;
  const id = `${group.id}-${index + 1}`;
  const path = `groups/${group.id}/group_messages/${id}`;
  const timeCreated = new Date(now.getTime() - hoursAgo * HOUR);
  const content = { type: 'MESSAGE_GLOBAL', messageType: 'TEXT', isRemoved: false };
  const documents: Documents = {
    [path]: {
      ...content,
      ...toSender(uid),
      body,
      timeCreated,
      isHighlight,
      isAdmin: group.members.indexOf(uid) < 2,
      firestoreId: id,
      replyCount: replies.length,
      reactions: {
        like: toReactions(likes),
        remove: [],
        reply: toReactions(replies.map((reply) => reply.uid)),
      },
    },
  };
  for (const [place, reply] of replies.entries()) {
    const { uid: authorId, name: authorName, avatarUrl: authorAvatarUrl, isTeacher } = toSender(reply.uid);
    documents[`${path}/thread_replies/${id}-${place + 1}`] = {
      ...content,
      authorId,
      authorName,
      authorAvatarUrl,
      isTeacher,
      isAdmin: group.members.indexOf(authorId) < 2,
      body: reply.body,
      timeCreated: new Date(timeCreated.getTime() + (place + 1) * 25 * MINUTE),
      reactions: { like: [], remove: [] },
    };
  }
  return documents;
}

function toGroupDocument(group: SeedGroup, now: Date): DocumentData {
  const { name, description, purpose, level, tags, instruments, isPublic, members, messages } = group;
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
    lastMessageTime: new Date(now.getTime() - (messages.at(-1)?.hoursAgo ?? 0) * HOUR),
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
      const isStar = index === 1;
      documents[`groups/${group.id}/group_members/${uid}`] = {
        isAdmin,
        isStar,
        isAlert: isAdmin,
        userType: 0,
        hideActivity: false,
        progressMinutes: lastWeek
          .filter(({ author }) => author.uid === uid)
          .reduce((sum, { minutes }) => sum + minutes, 0),
        timeCreated: new Date(now.getTime() - (group.weeksOld * 7 - index) * DAY),
      };
      documents[`users/${uid}/user_groups/${group.id}`] = { ...stored, isAdmin, isStar };
    }
    for (const [index, message] of group.messages.entries()) {
      Object.assign(documents, toMessageDocuments(group, message, index, now));
    }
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
