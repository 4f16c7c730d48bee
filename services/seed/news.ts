/*
 * Builds maps from document path to document for the members' notifications, activities and
 * activity feeds. For notifications, each member's follows, invited friends and welcome become
 * notices, which `makePastNotification` turns into documents. For activities, played studios are
 * expanded into single events, stored under the person who did them, and then copied into the
 * feeds of that person's followers. Persons are compared by object identity, so `follows` and
 * `studios` must hold the same objects as `MEMBERS`. Times are set relative to the `now` that the
 * caller passes.
 */
import { NOTIF_TYPE } from '@/data/news/contract/notifications';
import { type QuestActivityMetadata, QuestActivityType } from '@/data/quests/contract/QuestActivity';
import { Consumable } from '@/data/shop/contract/items';
import { DAY, HOUR, MINUTE } from '@/format/durations';
import { toTenths } from '../progress/xpRules';
import { createRandom } from '../random';
import { SYSTEM_ACCOUNT } from '../SYSTEM_ACCOUNT';
import { makeNotification, type Notice } from '../triggers/makeNotification';
import { type Follow, isMutual } from './follows';
import { getInvited, MEMBERS, type Person, toPortraitAddress } from './people';
import { getJoinTime, type PlayedStudio } from './playStudios';
import type { Documents } from './SeedData';

const SHOWN_FOLLOWS = 12;
const SHOWN_ACTIVITIES = 36;

interface PastNotice extends Notice {
  id: string;
  time: Date;
}

/** Notifications of the last days are unread. */
export function makePastNotification(uid: string, notice: PastNotice, now: Date): Documents {
  const { id, authorId, time } = notice;
  const person = MEMBERS.find((member) => member.uid === authorId);
  const author = person ? { name: person.name, avatarUrl: toPortraitAddress(authorId) } : SYSTEM_ACCOUNT;
  // The limit is exclusive: a notice that is 2 days and 23 hours old is new, and one of exactly 3
  // days isn't.
  const isNew = now.getTime() - time.getTime() < 3 * DAY;
  return { [`users/${uid}/notifications/${id}`]: { ...makeNotification(notice, author, time), isNew } };
}

function getNotices(person: Person, follows: readonly Follow[], now: Date): PastNotice[] {
  // Keeps the last twelve in the order of `follows`, so the caller's order decides which ones drop
  // out.
  const followers = follows.filter(({ to }) => to === person).slice(-SHOWN_FOLLOWS);
  const notices = followers.map((follow): PastNotice => {
    // `own` is the follow in the other direction, if there is one. If it is the earlier of the
    // two, the incoming follow answers it and is reported as a new friend. The action is offered
    // only while `own` is missing: somebody followed back later still gets the plain follow type,
    // but without an action.
    const own = isMutual(follow, follows);
    const isAnswer = own !== undefined && own.time < follow.time;
    return {
      id: `follow-${follow.from.uid}`,
      type: isAnswer ? NOTIF_TYPE.friend : NOTIF_TYPE.follow,
      authorId: follow.from.uid,
      time: follow.time,
      hasAction: !own,
    };
  });
  const joined = getJoinTime(person, now);
  for (const friend of getInvited(person)) {
    // Follows the friend's join time. With `weeks: 0.4`, the friend joined 3 days ago, so the
    // notice is 5 minutes short of 3 days old and still counts as new.
    const time = new Date(getJoinTime(friend, now).getTime() + 5 * MINUTE);
    notices.push({ id: `invite-${friend.uid}`, type: NOTIF_TYPE.invite, authorId: friend.uid, time });
  }
  notices.push({ id: 'welcome', type: NOTIF_TYPE.welcome, authorId: SYSTEM_ACCOUNT.uid, time: joined });
  return notices;
}

/** A friend has accepted the settled user's invitation to a group. */
function getGroupNotices(now: Date): PastNotice[] {
  const time = new Date(now.getTime() - 5 * HOUR);
  return MEMBERS.filter(({ role }) => role === 'P').map(({ uid }) => ({
    id: `group-${uid}`,
    type: NOTIF_TYPE.groupAccept,
    authorId: uid,
    time,
    hasAction: true,
    itemId: 'bow-and-beyond',
    groupName: 'Bow & Beyond',
  }));
}

export function makeNotificationDocuments(follows: readonly Follow[], now: Date): Documents {
  const documents: Documents = {};
  for (const person of MEMBERS) {
    const notices = getNotices(person, follows, now);
    if (person.role === 'S') notices.push(...getGroupNotices(now));
    for (const notice of notices) Object.assign(documents, makePastNotification(person.uid, notice, now));
  }
  return documents;
}

interface Activity {
  id: string;
  person: Person;
  type: QuestActivityType;
  time: Date;
  metadata: QuestActivityMetadata;
}

/** Shorter visits don't appear in the feed. */
const LISTENED_MINUTES = 5;

const GIFTS = [
  [QuestActivityType.BouquetUsed, Consumable.Flowers],
  [QuestActivityType.FireworkUsed, Consumable.Firework],
] as const;

/** Some players use a potion, and some listeners leave a gift. */
function getActivities({
  id,
  author,
  start,
  end,
  minutes,
  xp,
  isPerformance,
  visits,
}: PlayedStudio): Activity[] {
  // This generator is separate from the one that made the studio, so draws here don't shift the
  // studio's own values.
  const random = createRandom(`${id}: items`);
  // `isPrivate` can be a constant because `makeActivityDocuments` drops private studios before it
  // calls this function.
  const common = {
    studioId: id,
    studioAuthorId: author.uid,
    instrument: author.instrument,
    isPerformance,
    isPrivate: false,
  };
  const played = { ...common, totalMinutes: minutes, xp: toTenths(xp) };
  const activities: Activity[] = [
    { id: `${id}-play`, person: author, type: QuestActivityType.StudioPlay, time: end, metadata: played },
  ];
  if (random.isLikely(0.3)) {
    activities.push({
      id: `${id}-potion`,
      person: author,
      type: QuestActivityType.PotionUsed,
      time: start,
      metadata: { ...common, itemType: Consumable.Potion, count: 1 },
    });
  }
  for (const visit of visits) {
    const { person } = visit;
    const isShort = visit.minutes < LISTENED_MINUTES;
    activities.push({
      id: `${id}-${person.uid}`,
      person,
      time: new Date(visit.start.getTime() + visit.minutes * MINUTE),
      type: isShort ? QuestActivityType.StudioVisit : QuestActivityType.StudioListen,
      metadata: { ...common, totalMinutes: visit.minutes, xp: toTenths(visit.xp) },
    });
    // A visit of 4 minutes ends here without a draw, while one of 5 minutes counts as listening
    // and leaves a gift about half the time.
    if (isShort || random.isLikely(0.5)) continue;
    // Type and item are picked as a pair, so that they match.
    const [type, itemType] = random.pick(GIFTS);
    activities.push({
      id: `${id}-${person.uid}-gift`,
      person,
      type,
      time: new Date(visit.start.getTime() + MINUTE),
      metadata: { ...common, itemType, count: random.between(1, 3) },
    });
  }
  return activities;
}

/** What members have lately done in studios, and each member's feed, with what the people they follow have done. */
export function makeActivityDocuments(
  follows: readonly Follow[],
  studios: readonly PlayedStudio[],
  now: Date,
): Documents {
  // Newest first, because each feed below keeps only the first `SHOWN_ACTIVITIES` entries that
  // match.
  const activities = studios
    .filter(({ end, isPrivate }) => !isPrivate && now.getTime() - end.getTime() < 7 * DAY)
    .flatMap(getActivities)
    .sort((a, b) => b.time.getTime() - a.time.getTime());

  const documents: Documents = {};
  for (const { id, person, type, time, metadata } of activities) {
    documents[`users/${person.uid}/activities/${id}`] = {
      type,
      userId: person.uid,
      timeCreated: time,
      metadata,
    };
  }
  // Must run after the loop above, since the feeds copy the documents stored there. A feed entry
  // keeps the id of its activity.
  for (const reader of MEMBERS) {
    const followed = new Set(follows.filter(({ from }) => from === reader).map(({ to }) => to));
    const feed = activities.filter(({ person }) => followed.has(person)).slice(0, SHOWN_ACTIVITIES);
    for (const { id, person } of feed) {
      documents[`users/${reader.uid}/user_activity_notifications/${id}`] = {
        ...documents[`users/${person.uid}/activities/${id}`],
      };
    }
  }
  return documents;
}
