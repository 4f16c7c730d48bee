/*
 * Makes up who follows whom in the seeded community and turns the result into database documents.
 * makeFollows draws pairs among the members and makeCrowdFollows links neighbours in the crowd;
 * both leave the date of a follow to toFollow. toFollowDocuments takes a finished list, records
 * each follow from both sides, and uses isMutual to find the pairs that also become friends.
 */
import { HOUR } from '@/format/durations';
import { createRandom } from '../random';
import { CROWD } from './crowd';
import { MEMBERS, type Person } from './people';
import { getJoinTime } from './playStudios';
import type { Documents } from './SeedData';

export interface Follow {
  from: Person;
  to: Person;
  time: Date;
}

function toFollow(from: Person, to: Person, now: Date, isRecent = false): Follow {
  const random = createRandom(`${from.uid} follows ${to.uid}`);
  // Nobody can follow before both have joined, so the later join date is the start. A recent
  // follow lies up to 120 hours back but at most half the shared time: with 2 shared days, the
  // limit is 24 hours.
  const earliest = Math.max(getJoinTime(from, now).getTime(), getJoinTime(to, now).getTime());
  const age = now.getTime() - earliest;
  const time = isRecent
    ? now.getTime() - Math.min(random.between(1, 5 * 24) * HOUR, age / 2)
    : earliest + random.next() * 0.8 * age;
  return { from, to, time: new Date(time) };
}

/** Popular people are followed more, and most follows are returned. */
export function makeFollows(now: Date): Follow[] {
  const follows = new Map<string, Follow>();
  const add = (from: Person, to: Person, isRecent: boolean) => {
    const key = `${from.uid} ${to.uid}`;
    // The first follow of a pair wins, so a later draw for the same two people can't move its
    // date.
    if (!follows.has(key)) follows.set(key, toFollow(from, to, now, isRecent));
  };

  for (const person of MEMBERS) {
    const random = createRandom(`${person.uid}: follows`);
    const others = MEMBERS.filter((other) => other !== person);
    const isWellKnown = (other: Person) => other.isFeatured || other.role === 'S' || other.role === 'P';
    // The set merges people who are both well known and sampled. After 5 weeks of practice the
    // sample is 2 + 3 = 5 people; beyond 8 weeks it stays at 7.
    const chosen = new Set([
      ...others.filter((other) => isWellKnown(other) && random.isLikely(0.7)),
      ...random.sample(others, Math.min(7, 2 + Math.ceil(person.practice.weeks / 2))),
    ]);
    for (const other of chosen) {
      add(person, other, random.isLikely(0.15));
      if (random.isLikely(0.35)) add(other, person, random.isLikely(0.15));
    }
  }
  const [settled, second] = (['S', 'P'] as const).map((letter) =>
    MEMBERS.find((person) => person.role === letter),
  );
  if (settled && second) {
    add(settled, second, false);
    add(second, settled, false);
  }
  return [...follows.values()].sort((a, b) => a.time.getTime() - b.time.getTime());
}

/** Everybody in the crowd follows a few neighbours in the list, and most of them follow back. */
export function makeCrowdFollows(now: Date): Follow[] {
  return CROWD.flatMap((from, index) =>
    [1, 3, 7, 12].flatMap((distance) => {
      // Wraps around at the end: in a crowd of 30, index 25 and distance 7 lead to index 2.
      // Nothing removes duplicates here, but with more than 24 people no two steps can produce the
      // same pair.
      const to = CROWD[(index + distance) % CROWD.length] as Person;
      const isReturned = createRandom(`${to.uid} and ${from.uid}`).isLikely(0.8);
      return [toFollow(from, to, now), ...(isReturned ? [toFollow(to, from, now)] : [])];
    }),
  );
}

/**
 * Returns the opposite follow itself, because callers need its time. People are compared by
 * identity, so both follows must hold the same Person objects.
 */
export const isMutual = ({ from, to }: Follow, follows: readonly Follow[]): Follow | undefined =>
  follows.find((other) => other.from === to && other.to === from);

export function toFollowDocuments(follows: readonly Follow[]): Documents {
  const documents: Documents = {};
  for (const follow of follows) {
    const { from, to, time } = follow;
    documents[`users/${from.uid}/following/${to.uid}`] = { timeCreated: time };
    documents[`users/${to.uid}/followers/${from.uid}`] = { timeCreated: time };
    const returned = isMutual(follow, follows);
    // Writes the friendship for one side; the other side follows when the loop reaches the
    // returned follow. Both get the later of the two times, since that is when the follow became
    // mutual.
    if (returned) {
      const since = new Date(Math.max(time.getTime(), returned.time.getTime()));
      documents[`users/${from.uid}/friends/${to.uid}`] = { timeCreated: since };
    }
  }
  return documents;
}
