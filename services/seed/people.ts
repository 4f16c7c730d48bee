/*
 * Holds the cast of the seeded community, and the small lookups that derive a person's email
 * address, goal, invited friends and portrait from it. The table is plain data: other modules read
 * `practice` to generate studios, `role` to find the accounts with a special part, and `uid` to
 * build document paths. Most of them start from `MEMBERS`, which leaves out two accounts of
 * `PEOPLE`. Entries are passed around as the same objects and compared by identity, so a copied
 * person would no longer match its follows or studios.
 */
import type { Instrument } from '@/data/users/contract/instruments';
import type { SeedRole } from './SeedData';

export interface Person {
  /**
   * Part of document paths, studio ids and the portrait address, and also the key for the person's
   * random generators. Renaming somebody therefore changes their repertoire and studios too.
   * References by uid, such as `invitedBy` and the owners in `OWN_WORKS`, have to be changed along
   * with it.
   */
  uid: string;
  name: string;
  username: string;
  /**
   * The main instrument. Together with `also` it decides which works can enter the person's
   * repertoire, but activities and recordings name this one alone.
   */
  instrument: Instrument;
  /** Other instruments that the person plays. */
  also?: readonly Instrument[];
  bio: string;
  /**
   * Free text for display. No time zone is derived from it, so a move to another place needs a
   * change of `timeZone` as well.
   */
  location: string;
  /**
   * An IANA zone name, which Luxon uses to find the person's midnight and practice hour. With a
   * name that Luxon doesn't know, the start times of past days become invalid dates.
   */
  timeZone: string;
  /**
   * Marks the accounts that other code looks up by their part rather than by uid. 'S' receives the
   * group notices, recordings and fuller possessions, 'P' is the author of the group notices, 'M'
   * has no email address, and 'N' and 'D' are left out of `MEMBERS`. The lookup for 'S' takes the
   * first match, so a second person with that role would be passed over in some places and
   * included in others.
   */
  role?: SeedRole;
  /**
   * In `PEOPLE`, those with a role have a hint, and the others have neither.
   */
  hint?: string;
  /**
   * This flag and the next two are independent of each other and of `role`. Leaving one out means
   * no.
   */
  isTeacher?: boolean;
  isFellow?: boolean;
  isFeatured?: boolean;
  /** The uid of the friend who invited the person. */
  invitedBy?: string;
  /**
   * Read by position. The labels don't take part in type checking, so swapping two of the first
   * three numbers still compiles. For example, `[5, 3, 4, 2, …]` is skin 5, hair 3, hair color 4
   * and body 2.
   */
  look: readonly [skin: number, hair: number, hairColor: number, body: 1 | 2, outfit: Outfit];
  hasGlasses?: boolean;
  /**
   * Required for accounts without any practice too. They use `weeks: 0` and `streak: 0`, which
   * gives no practice days.
   */
  practice: Practice;
}

/**
 * Either the name of a ready outfit or a pair of colors for the two halves.
 */
type Outfit = 'urbanite' | 'portland' | { top: string; bottom: string };

/**
 * The habits from which `playStudios` generates a history. Weeks are turned into whole days and
 * rounded down: 0.6 weeks is 4.2 days, so the earliest possible studio was 4 days ago. Before the
 * streak, `days: 5` gives each day a chance of 5 in 7. A studio lasts between 0.5 and 1.4 times
 * `minutes`, so 30 means 15 to 42. The streak has to fit into the weeks, because no day before the
 * first one is generated.
 */
interface Practice {
  /** Weeks since the person joined. */
  weeks: number;
  /** Days with practice in a usual week, from which the weekly goal follows. */
  days: number;
  /** The usual length of a studio. */
  minutes: number;
  /** The hour of the day in the person's own time zone. */
  hour: number;
  /** The streak in days, up to and including yesterday. */
  streak: number;
  /**
   * Adds a studio today, on top of the streak: with `streak: 4` the person has played on five days
   * in a row. It ignores `hour` and starts 100 to 150 minutes before now. With a usual length of
   * up to 71 minutes it has ended by now, since 1.4 times 71 is about 99.
   */
  hasPlayedToday?: boolean;
}

/**
 * Colors for outfits. In the table below, the first four are worn as tops, `BROWN` and `NAVY` as
 * bottoms, and `PAPER` and `DARK` as either.
 */
const GOLD = '#E8AC51';
const PINK = '#C25A95';
const VIOLET = '#A96EC8';
const BLUE = '#3B9DF8';
const PAPER = '#F3F1F1';
const DARK = '#2E2E34';
const BROWN = '#956F4D';
const NAVY = '#095FAD';

/**
 * The order matters beyond display. Visitors are drawn from a filtered list that keeps this order,
 * so adding, removing or moving a person can change who visits whom throughout the generated
 * history.
 */
export const PEOPLE: readonly Person[] = [
  {
    uid: 'selma',
    name: 'Selma Brandt',
    username: 'selmaplays',
    role: 'S',
    hint: 'Settled in: months of practice, friends, groups, gifts to open',
    instrument: 'violin',
    also: ['viola'],
    bio: 'Archivist by day, violinist by evening. Working through the Bach partitas, one bar at a time.',
    location: 'London',
    timeZone: 'Europe/London',
    look: [5, 3, 4, 2, { top: GOLD, bottom: DARK }],
    practice: { weeks: 18, days: 5, minutes: 42, hour: 14, streak: 6 },
  },
  {
    uid: 'paolo',
    name: 'Paolo Ferrante',
    username: 'paoloferrante',
    role: 'P',
    hint: 'Left a studio open twelve minutes ago',
    instrument: 'piano',
    bio: 'Started at 41, no regrets. Chopin before breakfast.',
    location: 'Bologna',
    timeZone: 'Europe/Rome',
    look: [4, 1, 3, 1, { top: BLUE, bottom: BROWN }],
    hasGlasses: true,
    practice: { weeks: 8, days: 4, minutes: 35, hour: 8, streak: 2 },
  },
  {
    uid: 'mei',
    name: 'Mei Takahashi',
    username: 'meiflute',
    role: 'M',
    hint: 'Signs in by phone and has no e-mail address yet',
    instrument: 'flute',
    also: ['piccolo'],
    bio: 'Orchestra flutist. I practise scales so that you don’t have to hear them.',
    location: 'Kyoto',
    timeZone: 'Asia/Tokyo',
    look: [6, 5, 2, 2, { top: PINK, bottom: PAPER }],
    practice: { weeks: 5, days: 5, minutes: 30, hour: 19, streak: 4, hasPlayedToday: true },
  },
  {
    uid: 'noor',
    name: 'Noor Haddad',
    username: '',
    role: 'N',
    hint: 'Has just signed up, and begins with the first steps',
    instrument: 'music',
    bio: '',
    location: '',
    timeZone: 'Asia/Amman',
    look: [4, 1, 3, 2, 'urbanite'],
    practice: { weeks: 0, days: 3, minutes: 0, hour: 18, streak: 0 },
  },
  {
    uid: 'dmitri',
    name: 'Dmitri Volkov',
    username: 'dmitrivolkov',
    role: 'D',
    hint: 'This account is marked as deleted',
    instrument: 'trumpet',
    bio: '',
    location: 'Riga',
    timeZone: 'Europe/Riga',
    look: [6, 7, 5, 1, 'portland'],
    practice: { weeks: 0, days: 3, minutes: 0, hour: 18, streak: 0 },
  },
  {
    uid: 'amara',
    name: 'Amara Okoye',
    username: 'amara',
    role: 'A',
    hint: 'An administrator, who looks after the community',
    instrument: 'cello',
    bio: 'I look after this place. Questions, ideas, good coffee: write to me.',
    location: 'Lagos',
    timeZone: 'Africa/Lagos',
    isFellow: true,
    isFeatured: true,
    look: [1, 9, 2, 2, { top: VIOLET, bottom: DARK }],
    practice: { weeks: 10, days: 3, minutes: 30, hour: 20, streak: 1 },
  },
  {
    uid: 'lucia',
    name: 'Lucía Herrera',
    username: 'luciaherrera',
    instrument: 'guitar',
    bio: 'Classical guitar, open windows. The neighbours have stopped complaining and started requesting.',
    location: 'Valencia',
    timeZone: 'Europe/Madrid',
    isFeatured: true,
    look: [5, 4, 3, 2, { top: PINK, bottom: NAVY }],
    practice: { weeks: 8, days: 5, minutes: 45, hour: 18, streak: 9 },
  },
  {
    uid: 'minjun',
    name: 'Min-jun Seo',
    username: 'minjunseo',
    instrument: 'piano',
    also: ['organ'],
    bio: 'Second-year conservatory student. Currently losing to Ravel.',
    location: 'Seoul',
    timeZone: 'Asia/Seoul',
    look: [6, 1, 2, 1, { top: PAPER, bottom: DARK }],
    practice: { weeks: 9, days: 6, minutes: 55, hour: 21, streak: 17 },
  },
  {
    uid: 'hannah',
    name: 'Hannah Weiss',
    username: 'hannahweiss',
    instrument: 'cello',
    bio: 'Cello teacher. Slow practice is fast practice.',
    location: 'Vienna',
    timeZone: 'Europe/Vienna',
    isTeacher: true,
    isFeatured: true,
    look: [6, 8, 6, 2, 'portland'],
    hasGlasses: true,
    practice: { weeks: 9, days: 5, minutes: 40, hour: 10, streak: 3, hasPlayedToday: true },
  },
  {
    uid: 'kwame',
    name: 'Kwame Mensah',
    username: 'kwamemensah',
    instrument: 'saxophone',
    also: ['clarinet'],
    bio: 'Highlife on Fridays, long tones the rest of the week.',
    location: 'Accra',
    timeZone: 'Africa/Accra',
    look: [2, 7, 2, 1, { top: GOLD, bottom: NAVY }],
    practice: { weeks: 6, days: 4, minutes: 35, hour: 17, streak: 5 },
  },
  {
    uid: 'priya',
    name: 'Priya Raman',
    username: 'priyaraman',
    instrument: 'violin',
    bio: 'Carnatic violin at home, Brahms in the orchestra. Both need more bow.',
    location: 'Chennai',
    timeZone: 'Asia/Kolkata',
    isTeacher: true,
    look: [3, 9, 2, 2, { top: VIOLET, bottom: PAPER }],
    practice: { weeks: 8, days: 6, minutes: 40, hour: 6, streak: 12, hasPlayedToday: true },
  },
  {
    uid: 'jamal',
    name: 'Jamal Carter',
    username: 'jamalonsnare',
    instrument: 'drums',
    bio: 'Rudiments on a practice pad, because I like my neighbours.',
    location: 'Chicago',
    timeZone: 'America/Chicago',
    look: [2, 10, 2, 1, { top: DARK, bottom: BROWN }],
    practice: { weeks: 5, days: 3, minutes: 30, hour: 20, streak: 0 },
  },
  {
    uid: 'chloe',
    name: 'Chloé Lambert',
    username: 'chloelambert',
    instrument: 'oboe',
    bio: 'I make reeds. Sometimes I also play the oboe.',
    location: 'Lyon',
    timeZone: 'Europe/Paris',
    look: [6, 1, 4, 2, { top: BLUE, bottom: PAPER }],
    practice: { weeks: 7, days: 4, minutes: 30, hour: 19, streak: 2 },
  },
  {
    uid: 'tomas',
    name: 'Tomás Oliveira',
    username: 'tomasoliveira',
    instrument: 'ukulele',
    also: ['guitar'],
    bio: 'Choro, samba, and whatever my daughter asks for.',
    location: 'São Paulo',
    timeZone: 'America/Sao_Paulo',
    look: [3, 10, 3, 1, 'urbanite'],
    practice: { weeks: 4, days: 3, minutes: 25, hour: 21, streak: 1 },
  },
  {
    uid: 'aroha',
    name: 'Aroha Ngata',
    username: 'arohasings',
    instrument: 'voice',
    bio: 'Mezzo. Warm-ups with the door open, arias with the door closed.',
    location: 'Wellington',
    timeZone: 'Pacific/Auckland',
    look: [3, 4, 2, 2, { top: PINK, bottom: DARK }],
    practice: { weeks: 5, days: 4, minutes: 30, hour: 16, streak: 3 },
  },
  {
    uid: 'elif',
    name: 'Elif Demir',
    username: 'elifdemir',
    instrument: 'clarinet',
    bio: 'Engineer with a clarinet. Mozart concerto by spring, I promised my grandmother.',
    location: 'Izmir',
    timeZone: 'Europe/Istanbul',
    look: [5, 5, 3, 2, { top: GOLD, bottom: BROWN }],
    practice: { weeks: 5, days: 4, minutes: 35, hour: 20, streak: 4 },
  },
  {
    uid: 'sam',
    name: 'Sam Whitlock',
    username: 'samlowend',
    instrument: 'doublebass',
    bio: 'Big instrument, small flat.',
    location: 'New York',
    timeZone: 'America/New_York',
    look: [5, 10, 5, 1, { top: PAPER, bottom: NAVY }],
    hasGlasses: true,
    practice: { weeks: 8, days: 4, minutes: 45, hour: 19, streak: 0 },
  },
  {
    uid: 'wei',
    name: 'Wei Zhang',
    username: 'weizhang',
    instrument: 'erhu',
    bio: 'Erhu player learning to read Western scores. Two strings are plenty.',
    location: 'Hangzhou',
    timeZone: 'Asia/Shanghai',
    look: [5, 1, 2, 1, 'portland'],
    practice: { weeks: 5, days: 5, minutes: 35, hour: 20, streak: 7 },
  },
  {
    uid: 'fatima',
    name: 'Fatima Alaoui',
    username: 'fatimaalaoui',
    instrument: 'viola',
    bio: 'Yes, I know all the viola jokes. Chamber music partner wanted.',
    location: 'Casablanca',
    timeZone: 'Africa/Casablanca',
    look: [4, 8, 2, 2, { top: BLUE, bottom: DARK }],
    practice: { weeks: 7, days: 4, minutes: 40, hour: 18, streak: 5, hasPlayedToday: true },
  },
  {
    uid: 'oskar',
    name: 'Oskar Lindqvist',
    username: 'oskarslides',
    instrument: 'trombone',
    bio: 'Brass band on Tuesdays. Glissando responsibly.',
    location: 'Gothenburg',
    timeZone: 'Europe/Stockholm',
    look: [6, 1, 6, 1, { top: VIOLET, bottom: NAVY }],
    practice: { weeks: 6, days: 3, minutes: 30, hour: 17, streak: 1 },
  },
  {
    uid: 'grace',
    name: 'Grace Kimani',
    username: 'gracekimani',
    instrument: 'piano',
    bio: 'New here! Back at the piano after eleven years.',
    location: 'Nairobi',
    timeZone: 'Africa/Nairobi',
    look: [2, 3, 2, 2, { top: GOLD, bottom: PAPER }],
    practice: { weeks: 0.6, days: 4, minutes: 20, hour: 19, streak: 3 },
  },
  {
    uid: 'diego',
    name: 'Diego Quispe',
    username: 'diegoquispe',
    instrument: 'harp',
    bio: 'Andean harp and a lot of strings to tune.',
    location: 'Cusco',
    timeZone: 'America/Lima',
    look: [4, 2, 2, 1, { top: PINK, bottom: BROWN }],
    practice: { weeks: 3, days: 3, minutes: 30, hour: 18, streak: 2 },
  },
  {
    uid: 'nell',
    name: 'Nell Abernathy',
    username: 'nellbassoon',
    instrument: 'bassoon',
    bio: 'Retired geologist, enthusiastic bassoonist.',
    location: 'Edinburgh',
    timeZone: 'Europe/London',
    look: [6, 5, 1, 2, { top: BLUE, bottom: BROWN }],
    hasGlasses: true,
    practice: { weeks: 11, days: 4, minutes: 30, hour: 11, streak: 8 },
  },
  {
    uid: 'ingrid',
    name: 'Ingrid Solberg',
    username: 'ingridsolberg',
    instrument: 'french-horn',
    bio: 'Horn, skis, horn. In that order from May to October.',
    location: 'Tromsø',
    timeZone: 'Europe/Oslo',
    look: [6, 4, 6, 2, 'urbanite'],
    practice: { weeks: 6, days: 4, minutes: 35, hour: 18, streak: 2 },
  },
  {
    uid: 'kai',
    name: 'Kai Kealoha',
    username: 'kaikealoha',
    instrument: 'guitar',
    also: ['ukulele', 'voice'],
    bio: 'Slack-key beginner. Joined this week because a friend’s studio made me miss music.',
    location: 'Honolulu',
    timeZone: 'Pacific/Honolulu',
    invitedBy: 'selma',
    look: [4, 8, 5, 1, { top: PAPER, bottom: NAVY }],
    practice: { weeks: 0.4, days: 3, minutes: 20, hour: 20, streak: 1 },
  },
];

/** Everybody but the account that has just signed up and the one that has been deleted. */
export const MEMBERS = PEOPLE.filter(({ role }) => role !== 'N' && role !== 'D');

/** Empty for the member who signs in by phone. */
export const getEmail = ({ uid, role }: Person) => (role === 'M' ? '' : `${uid}@virel.example`);

/** The weekly goal, in days with practice. */
export const getGoal = ({ practice }: Person): number => Math.min(practice.days, 5);

/**
 * Searches in the opposite direction to `invitedBy`, and gives an empty list for somebody who has
 * invited nobody. It looks through `MEMBERS`, so an invited account with role 'N' or 'D' wouldn't
 * be found.
 */
export const getInvited = ({ uid }: Person) => MEMBERS.filter(({ invitedBy }) => invitedBy === uid);

/**
 * Builds the address from the uid alone, without checking that there is a picture, so a new person
 * needs an SVG file named after the uid.
 */
export const toPortraitAddress = (uid: string): string => `/pictures/people/${uid}.svg`;
