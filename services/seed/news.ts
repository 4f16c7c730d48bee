import { DAY, HOUR, MINUTE } from '@/data/format/milliseconds';
import { NOTIF_TYPE } from '@/data/news/contract/notifications';
import { toTenths } from '../progress/xpRules';
import { type Follow, isMutual } from './follows';
import { getInvited, MEMBERS, type Person, toPortraitAddress } from './people';
import { getJoinTime, type PlayedStudio } from './playStudios';
import type { Documents } from './SeedData';

/** The account in whose name the app greets. */
export const SYSTEM_ACCOUNT = {
  uid: 'virelSystemAccount0000000001',
  name: 'Virel',
  avatarUrl: '/design/oka-images/webp/misc/virelappicon.webp',
};

const SHOWN_FOLLOWS = 12;
const SHOWN_ACTIVITIES = 24;

interface Notice {
  id: string;
  type: { id: number };
  author: { uid: string; name: string; avatarUrl: string };
  time: Date;
  hasAction?: boolean;
  group?: { id: string; name: string };
}

const toAuthor = ({ uid, name }: Person) => ({ uid, name, avatarUrl: toPortraitAddress(uid) });

function getNotices(person: Person, follows: readonly Follow[], now: Date): Notice[] {
  const followers = follows.filter(({ to }) => to === person).slice(-SHOWN_FOLLOWS);
  const notices = followers.map((follow): Notice => {
    const own = isMutual(follow, follows);
    const isAnswer = own !== undefined && own.time < follow.time;
    return {
      id: `follow-${follow.from.uid}`,
      type: isAnswer ? NOTIF_TYPE.friend : NOTIF_TYPE.follow,
      author: toAuthor(follow.from),
      time: follow.time,
      hasAction: !own,
    };
  });
  const joined = getJoinTime(person, now);
  for (const friend of getInvited(person)) {
    const time = new Date(getJoinTime(friend, now).getTime() + 5 * MINUTE);
    notices.push({ id: `invite-${friend.uid}`, type: NOTIF_TYPE.invite, author: toAuthor(friend), time });
  }
  notices.push({ id: 'welcome', type: NOTIF_TYPE.welcome, author: SYSTEM_ACCOUNT, time: joined });
  return notices;
}

/** A friend has accepted the settled user's invitation to a group and waits for a hello. */
function getGroupNotices(now: Date): Notice[] {
  const time = new Date(now.getTime() - 5 * HOUR);
  return MEMBERS.filter(({ role }) => role === 'P').map((friend) => ({
    id: `group-${friend.uid}`,
    type: NOTIF_TYPE.groupAccept,
    author: toAuthor(friend),
    time,
    hasAction: true,
    group: { id: 'bow-and-beyond', name: 'Bow & Beyond' },
  }));
}

export function makeNotificationDocuments(follows: readonly Follow[], now: Date): Documents {
  const documents: Documents = {};
  for (const person of MEMBERS) {
    const notices = getNotices(person, follows, now);
    if (person.role === 'S') notices.push(...getGroupNotices(now));
    for (const { id, type, author, time, hasAction = false, group } of notices) {
      documents[`users/${person.uid}/notifications/${id}`] = {
        author: { id: author.uid },
        authorName: author.name,
        authorAvatarUrl: author.avatarUrl,
        notificationType: type.id,
        timeCreated: time,
        isNew: now.getTime() - time.getTime() < 3 * DAY,
        hasAction,
        itemId: group?.id ?? '',
        groupName: group?.name ?? '',
      };
    }
  }
  return documents;
}

/** The feed of each member: what the people they follow played and heard in the last days. */
export function makeActivityDocuments(
  follows: readonly Follow[],
  studios: readonly PlayedStudio[],
  now: Date,
): Documents {
  const activities = studios
    .filter(({ end, isPrivate }) => !isPrivate && now.getTime() - end.getTime() < 7 * DAY)
    .flatMap(({ id, author, end, minutes, xp, isPerformance, visits }) => {
      const metadata = { studioId: id, studioAuthorId: author.uid, instrument: author.instrument };
      const common = { isPerformance, isPrivate: false };
      return [
        {
          id: `${id}-play`,
          person: author,
          type: 'studio-play',
          time: end,
          metadata: { ...metadata, ...common, totalMinutes: minutes, xp: toTenths(xp) },
        },
        ...visits.map((visit) => ({
          id: `${id}-${visit.person.uid}`,
          person: visit.person,
          type: 'studio-listen',
          time: new Date(visit.start.getTime() + visit.minutes * MINUTE),
          metadata: { ...metadata, ...common, totalMinutes: visit.minutes, xp: toTenths(visit.xp) },
        })),
      ];
    })
    .sort((a, b) => b.time.getTime() - a.time.getTime());

  const documents: Documents = {};
  for (const reader of MEMBERS) {
    const followed = new Set(follows.filter(({ from }) => from === reader).map(({ to }) => to));
    const feed = activities.filter(({ person }) => followed.has(person)).slice(0, SHOWN_ACTIVITIES);
    for (const { id, person, type, time, metadata } of feed) {
      documents[`users/${reader.uid}/user_activity_notifications/${id}`] = {
        type,
        userId: person.uid,
        timeCreated: time,
        metadata,
      };
    }
  }
  return documents;
}
