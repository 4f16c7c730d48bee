/*
 * Generates a practice history up to `now` for each person. The days come first, then start times
 * in the person's own time zone, and then each studio gets its length, visits, works and XP. One
 * generator per author is handed through all these steps, so the order of the draws is part of the
 * result: an added or moved draw changes what follows it. The final list is grouped by author and
 * runs oldest first within each group, not across the whole list.
 */
import { DateTime } from 'luxon';
import { WorkType } from '@/data/works/contract/WorkType';
import { DAY, HOUR, MINUTE } from '@/format/durations';
import {
  DAILY_BONUS,
  XP_PER_LISTENER,
  XP_PER_MINUTE_LISTENED,
  XP_PER_MINUTE_PLAYED,
} from '../progress/xpRules';
import { createRandom, type Random } from '../random';
import { MEMBERS, type Person } from './people';
import { type SeedWork, WORKS } from './works';

export interface PlayedStudio {
  id: string;
  author: Person;
  start: Date;
  end: Date;
  minutes: number;
  works: SeedWork[];
  bio: string;
  isPrivate: boolean;
  isPerformance: boolean;
  visits: Visit[];
  /** XP as shown in the app. The next two are the parts of it that came on top of playing. */
  xp: number;
  dailyXp: number;
  listenerXp: number;
}

export interface Visit {
  person: Person;
  start: Date;
  minutes: number;
  commentCount: number;
  reactionCount: number;
  reaction: string;
  xp: number;
}

export const STUDIO_BIOS = [
  'Slow practice, all welcome',
  'Warming up, then the hard page',
  'Intonation day',
  'Running it from the top',
  'Metronome on, excuses off',
  'Come and keep me honest',
  'Memorising, please don’t laugh',
  'First read-through',
  'Rehearsal tomorrow, help',
  'Twenty calm minutes',
  'Fixing bar 32. Again.',
  'Practising, with tea',
  '',
  '',
  '',
];

/** The few pieces and techniques that a person practises. */
export function getRepertoire(person: Person): SeedWork[] {
  // Has a generator of its own, so that the repertoire doesn't depend on how many values the
  // studios draw.
  const random = createRandom(`${person.uid}: repertoire`);
  const instruments = [person.instrument, ...(person.also ?? [])];
  const own = (type: WorkType) =>
    WORKS.filter(
      (work) =>
        work.songType === type && work.instruments.some((instrument) => instruments.includes(instrument)),
    );
  const forEverybody = WORKS.filter((work) => work.instruments.length === 0);
  return [
    ...random.sample(own(WorkType.Music), 7),
    ...random.sample([...own(WorkType.Technique), ...forEverybody], 3),
  ];
}

/** How many days ago the person started. */
const getFirstDay = ({ practice }: Person): number => Math.floor(practice.weeks * 7);

/** Returns days ago: the current streak, and the person's usual share of the days before it. */
function getPracticeDays(person: Person, random: Random): number[] {
  const { practice } = person;
  const firstDay = getFirstDay(person);
  const days = practice.hasPlayedToday ? [0] : [];
  for (let daysAgo = 1; daysAgo <= firstDay; daysAgo += 1) {
    const isInStreak = daysAgo <= practice.streak;
    // The day before the streak is always left out, or chance could make the streak longer. With
    // `streak: 6` and `days: 5`, days 1 to 6 are taken, day 7 is skipped, and from day 8 on each
    // has a chance of 5 in 7.
    const hasPaused = daysAgo === practice.streak + 1;
    if (isInStreak || (!hasPaused && random.isLikely(practice.days / 7))) days.push(daysAgo);
  }
  return days;
}

function makeVisits(
  studio: Pick<PlayedStudio, 'author' | 'start' | 'minutes'> & { daysAgo: number },
  people: readonly Person[],
  random: Random,
) {
  const { author, start, minutes, daysAgo } = studio;
  // Compares days rather than times, so that the community is the same at every hour.
  const guests = people.filter((person) => person !== author && getFirstDay(person) >= daysAgo);
  const regular = guests.find(({ role }) => role === 'S');
  // A set, so that the settled user, who may be added again below, visits a studio only once.
  const chosen = new Set(random.sample(guests, random.pick([0, 1, 1, 2, 2, 3, 4])));
  if (regular && random.isLikely(0.2)) chosen.add(regular);
  return [...chosen].map((person): Visit => {
    // The stay is drawn first and limits the arrival, so that no visit outlasts the studio: in a
    // studio of 30 minutes, a guest who stays 20 arrives within the first 10.
    const stay = random.between(2, minutes);
    return {
      person,
      start: new Date(start.getTime() + random.between(0, minutes - stay) * MINUTE),
      minutes: stay,
      commentCount: random.pick([0, 0, 1, 2, 3, 5]),
      reactionCount: random.pick([0, 1, 1, 2, 4, 7]),
      reaction: random.pick(['👏', '❤️', '🔥', '🎉', '']),
      xp: stay * XP_PER_MINUTE_LISTENED,
    };
  });
}

/** A full day before the first studio, so that it comes first in every time zone. */
export function getJoinTime(person: Person, now: Date): Date {
  return new Date(now.getTime() - (getFirstDay(person) + 1) * DAY);
}

/** Oldest first. */
function playStudiosOf(author: Person, people: readonly Person[], now: Date): PlayedStudio[] {
  const random = createRandom(`${author.uid}: studios`);
  const repertoire = getRepertoire(author);
  // Uses the person's own time zone, so that a streak has no gaps there.
  const today = DateTime.fromJSDate(now, { zone: author.timeZone }).startOf('day');
  const getStart = (daysAgo: number): Date =>
    daysAgo === 0
      ? new Date(now.getTime() - random.between(100, 150) * MINUTE)
      : today
          .minus({ days: daysAgo })
          .set({ hour: author.practice.hour, minute: random.between(0, 59) })
          .toJSDate();
  return getPracticeDays(author, random)
    .reverse()
    .flatMap((daysAgo) => {
      const first = getStart(daysAgo);
      // Today and yesterday never get a second studio. On other days it starts 90 minutes after
      // the first, which leaves no overlap, as the longest usual length in `PEOPLE`, 55 minutes,
      // gives at most 77.
      const isLongDay = daysAgo > 1 && random.isLikely(0.12);
      const starts = isLongDay ? [first, new Date(first.getTime() + 90 * MINUTE)] : [first];
      return starts.map((start) => ({ start, daysAgo }));
    })
    .map(({ start, daysAgo }, index, studios) => {
      const usual = author.practice.minutes;
      const minutes = random.between(Math.round(usual * 0.5), Math.round(usual * 1.4));
      // Relies on the oldest-first order. The second studio of a long day follows after 90
      // minutes, less than the 3 hours, and so can't earn the daily bonus again. The very first
      // studio is compared with time 0 and passes.
      const isFirstToday = (studios[index - 1]?.start.getTime() ?? 0) < start.getTime() - 3 * HOUR;
      // The oldest studio is always public. A private one has no visits, and therefore no XP from
      // listeners.
      const isPrivate = index > 0 && random.isLikely(0.12);
      const visits = isPrivate ? [] : makeVisits({ author, start, minutes, daysAgo }, people, random);
      const dailyXp = isFirstToday && minutes >= DAILY_BONUS.minutes ? DAILY_BONUS.xp : 0;
      const listenerXp = visits.length * XP_PER_LISTENER;
      return {
        id: `${author.uid}-${index + 1}`,
        author,
        start,
        end: new Date(start.getTime() + minutes * MINUTE),
        minutes,
        works: random.sample(repertoire, random.pick([1, 1, 2, 3])),
        bio: random.pick(STUDIO_BIOS),
        isPrivate,
        isPerformance: !isPrivate && random.isLikely(0.04),
        visits,
        xp: minutes * XP_PER_MINUTE_PLAYED + dailyXp + listenerXp,
        dailyXp,
        listenerXp,
      };
    });
}

/** The studios of these people, including their visits to each other. */
export function playStudios(now: Date, people: readonly Person[] = MEMBERS): PlayedStudio[] {
  // The same list supplies authors and guests, so a shorter list also means fewer possible
  // visitors.
  return people.flatMap((person) => playStudiosOf(person, people, now));
}
