/*
 * Holds the hand-written groups, chats and invitations of the seeded community. It is plain data:
 * the modules that build documents read GROUPS, turn the relative ages into dates and derive ids,
 * counts, roles and pictures from it. Groups, messages and invitations refer to people by uid and
 * to groups by id, and the compiler can't check these plain strings. Order carries meaning too,
 * for members as well as for messages.
 */
import type { Instrument } from '@/data/users/contract/instruments';

/**
 * Describes a group by what can't be derived. The member count, the portraits, the founder's id
 * and the time of the last message are missing on purpose: they are computed from members and
 * messages, so they can't disagree with them.
 */
export interface SeedGroup {
  /**
   * Must be unique, since it is part of the group's document paths, its channel and its message
   * ids. It also names the picture, so "low-end" needs /pictures/groups/low-end.svg, and it is the
   * key under which earlier talk is found. Renaming a group here means renaming it in those places
   * and in GROUP_INVITATIONS.
   */
  id: string;
  name: string;
  description: string;
  /**
   * A closed set of values, so a misspelt purpose fails to compile, unlike a misspelt level or
   * tag.
   */
  purpose: 'motivation' | 'feedback' | 'tips' | 'fandom' | 'general';
  /**
   * Free text for the compiler. The groups below use "all levels", "beginner", "intermediate" and
   * "advanced"; a new group should repeat one of these spellings exactly.
   */
  level: string;
  /**
   * One text with commas between the tags, not a list. It is empty for a group without tags, such
   * as the quartet.
   */
  tags: string;
  /**
   * May be empty, as for the early birds. The list is copied when the document is built, so
   * changing a document leaves this data alone.
   */
  instruments: readonly Instrument[];
  /**
   * Also decides about the star: the founder of a private group gets one. Among the groups below
   * this concerns only the quartet.
   */
  isPublic: boolean;
  /**
   * Counted back from the time of seeding, and fractions are fine: 2.5 weeks are 17.5 days. Since
   * members join one day apart, three members of a group 1 week old joined 7, 6 and 5 days ago.
   * Messages should be younger than the group, which nothing checks.
   */
  weeksOld: number;
  /** The first member founded the group, and the second is an administrator too. */
  members: readonly string[];
  /** Members who hide their practice from the leaderboard. */
  hidden?: readonly string[];
  /** Oldest first. */
  messages: readonly SeedMessage[];
}

/**
 * One message of a chat, either written by hand below or parsed from a talk by readTalk. It has no
 * id, because that comes from its position in the chat, and no date, because its age is relative
 * to the time of seeding.
 */
export interface SeedMessage {
  /**
   * Must belong to somebody in PEOPLE, or building the chat throws an error.
   */
  uid: string;
  body: string;
  /**
   * Larger means earlier, so the values must fall from one message to the next. Fractions give
   * minutes: 73.6 is 73 hours and 36 minutes. The last entry of a chat is taken as its latest
   * message without comparing times.
   */
  hoursAgo: number;
  /**
   * Left out for ordinary messages instead of being set to false; makeChatDocuments fills in the
   * false.
   */
  isHighlight?: true;
  /**
   * Uids of the people who liked the message, each listed once, because every entry becomes a
   * reaction of its own. Unlike authors, they aren't looked up in PEOPLE, so a misspelt one goes
   * unnoticed.
   */
  likes?: readonly string[];
  /**
   * Oldest first, as their times follow from their positions. The two replies to a message from 52
   * hours ago are dated 25 and 50 minutes after it, so a message with replies has to be old enough
   * for the last of them to lie in the past.
   */
  replies?: readonly { uid: string; body: string }[];
}

/**
 * The people who write, like or hide their practice in a group are also among its members, and new
 * entries should keep to that. As an example of what is derived, "low-end" is 42 days old and has
 * 4 members: sam and nell are administrators, and jamal, the fourth, joined 39 days ago. Its
 * messages become low-end-1 and low-end-2, and the second, from 95.5 hours ago, gives the time of
 * the last message. "sunday-salon" has no messages and so covers the case of an empty chat.
 */
export const GROUPS: readonly SeedGroup[] = [
  {
    id: 'bow-and-beyond',
    name: 'Bow & Beyond',
    description: 'Violin, viola, cello, bass, erhu: if it has a bow, it has a home here.',
    purpose: 'motivation',
    level: 'all levels',
    tags: 'strings, chamber music',
    instruments: ['violin', 'viola', 'cello', 'doublebass', 'erhu'],
    isPublic: true,
    weeksOld: 15,
    members: ['hannah', 'selma', 'priya', 'fatima', 'sam', 'wei', 'amara', 'paolo', 'nell'],
    messages: [
      { uid: 'sam', body: 'Does anybody else tune three times before the first note?', hoursAgo: 74 },
      { uid: 'fatima', body: 'Only three?', hoursAgo: 73.6, likes: ['sam', 'selma', 'hannah'] },
      {
        uid: 'hannah',
        body: 'This week’s idea: ten minutes of open strings before anything else. Tell us on Sunday what changed.',
        hoursAgo: 52,
        isHighlight: true,
        likes: ['selma', 'priya', 'wei', 'amara'],
        replies: [
          { uid: 'priya', body: 'Day two. My left hand is bored, my right hand is delighted.' },
          { uid: 'selma', body: 'The E string and I are talking again.' },
        ],
      },
      { uid: 'wei', body: 'I only have two. Done in five minutes!', hoursAgo: 50, likes: ['hannah', 'sam'] },
      { uid: 'priya', body: 'Opening a studio at six tomorrow morning, Brahms and coffee.', hoursAgo: 20 },
      {
        uid: 'selma',
        body: 'I’ll come for the coffee and stay for the Brahms.',
        hoursAgo: 19.5,
        likes: ['priya'],
      },
      { uid: 'fatima', body: 'Has anyone got a good fingering for the Telemann, first page?', hoursAgo: 3.2 },
      {
        uid: 'hannah',
        body: 'Start in second position and thank me later.',
        hoursAgo: 2.9,
        likes: ['fatima'],
      },
    ],
  },
  {
    id: 'early-birds',
    name: 'Early Birds',
    description: 'We practise before the day gets other ideas. Mutes welcome.',
    purpose: 'motivation',
    level: 'all levels',
    tags: 'mornings, habits',
    instruments: [],
    isPublic: true,
    weeksOld: 12,
    members: ['priya', 'paolo', 'selma', 'nell', 'hannah', 'minjun', 'elif', 'chloe', 'lucia'],
    hidden: ['nell'],
    messages: [
      { uid: 'nell', body: 'Up at half past five. The bassoon was not amused.', hoursAgo: 49 },
      {
        uid: 'priya',
        body: 'Twelve mornings in a row! The trick: the case stays open beside the bed.',
        hoursAgo: 27,
        isHighlight: true,
        likes: ['paolo', 'selma', 'nell', 'elif', 'minjun'],
        replies: [{ uid: 'paolo', body: 'I tried that. A piano beside the bed is a big commitment.' }],
      },
      { uid: 'elif', body: 'See you all at six?', hoursAgo: 14 },
      { uid: 'paolo', body: 'Chopin’s awake, I’m not. See you there.', hoursAgo: 13.7, likes: ['elif'] },
    ],
  },
  {
    id: 'keys-open',
    name: 'Keys Open',
    description: 'Pianists, organists and everyone with more notes than fingers.',
    purpose: 'feedback',
    level: 'intermediate',
    tags: 'piano, sight-reading',
    instruments: ['piano', 'organ', 'harpsichord', 'accordion'],
    isPublic: true,
    weeksOld: 9,
    members: ['minjun', 'paolo', 'grace', 'amara', 'tomas'],
    messages: [
      { uid: 'minjun', body: 'Welcome, Grace! What are you coming back with?', hoursAgo: 60 },
      {
        uid: 'grace',
        body: 'Träumerei. Eleven years off and my hands still remember half of it.',
        hoursAgo: 58,
        likes: ['minjun', 'paolo', 'amara'],
      },
      {
        uid: 'paolo',
        body: 'Sunday studio: everybody brings the page they avoid.',
        hoursAgo: 30,
        isHighlight: true,
        likes: ['grace', 'minjun'],
      },
      { uid: 'grace', body: 'Only one page?', hoursAgo: 28, likes: ['paolo', 'minjun'] },
    ],
  },
  {
    id: 'breath-club',
    name: 'Breath Club',
    description: 'Winds, brass and voices. Long tones, long friendships.',
    purpose: 'tips',
    level: 'all levels',
    tags: 'winds, brass, voice',
    instruments: ['flute', 'oboe', 'clarinet', 'bassoon', 'saxophone', 'french-horn', 'trombone', 'voice'],
    isPublic: true,
    weeksOld: 10,
    members: ['nell', 'mei', 'chloe', 'kwame', 'oskar', 'aroha', 'elif', 'ingrid'],
    messages: [
      { uid: 'chloe', body: 'Made nine reeds. One of them likes me.', hoursAgo: 44, likes: ['nell', 'mei'] },
      { uid: 'oskar', body: 'Brass players are sitting this conversation out.', hoursAgo: 43 },
      {
        uid: 'mei',
        body: 'Sing the phrase first, then play it. My teacher said so for years; she was right for years.',
        hoursAgo: 22,
        isHighlight: true,
        likes: ['aroha', 'elif', 'kwame', 'chloe'],
      },
      {
        uid: 'aroha',
        body: 'Singers have been saying this since forever 😌',
        hoursAgo: 21,
        likes: ['mei', 'ingrid'],
      },
    ],
  },
  {
    id: 'plucked',
    name: 'Plucked',
    description: 'Guitars, harps, ukuleles, and the calluses that come with them.',
    purpose: 'general',
    level: 'beginner',
    tags: 'guitar, harp, ukulele',
    instruments: ['guitar', 'harp', 'ukulele', 'mandolin', 'pipa'],
    isPublic: true,
    weeksOld: 5,
    members: ['lucia', 'tomas', 'diego', 'kai', 'sam'],
    messages: [
      {
        uid: 'kai',
        body: 'Hi all! Slack-key beginner from Honolulu.',
        hoursAgo: 33,
        likes: ['lucia', 'tomas', 'diego'],
      },
      { uid: 'lucia', body: 'Welcome! Tell us about the tunings, all of them.', hoursAgo: 32 },
      { uid: 'diego', body: '36 strings tuned, 35 to go again tomorrow.', hoursAgo: 9, likes: ['lucia'] },
    ],
  },
  {
    id: 'tuesday-quartet',
    name: 'Tuesday Quartet',
    description: 'Four friends and one stubborn Haydn.',
    purpose: 'general',
    level: 'all levels',
    tags: '',
    instruments: ['violin', 'viola', 'cello'],
    isPublic: false,
    weeksOld: 8,
    members: ['selma', 'fatima', 'hannah', 'priya'],
    messages: [
      { uid: 'fatima', body: 'Shall we take the minuet a little slower?', hoursAgo: 30 },
      {
        uid: 'hannah',
        body: 'We already did. That was the slower one.',
        hoursAgo: 29.8,
        likes: ['selma', 'priya'],
      },
      { uid: 'selma', body: 'Same time on Tuesday?', hoursAgo: 5, likes: ['fatima'] },
    ],
  },
  {
    id: 'sunday-salon',
    name: 'Sunday Salon',
    description: 'One piece each, tea for all. First Sunday of the month.',
    purpose: 'general',
    level: 'all levels',
    tags: 'house concerts',
    instruments: [],
    isPublic: true,
    weeksOld: 1,
    members: ['amara', 'kwame', 'selma'],
    messages: [],
  },
  {
    id: 'low-end',
    name: 'The Low End',
    description: 'Basses, bassoons, trombones: we were here before the melody, and we’ll stay after it.',
    purpose: 'fandom',
    level: 'all levels',
    tags: 'bass, low brass',
    instruments: ['doublebass', 'bassoon', 'trombone', 'tuba'],
    isPublic: true,
    weeksOld: 6,
    members: ['sam', 'nell', 'oskar', 'jamal'],
    messages: [
      { uid: 'sam', body: 'Four of us now. That’s nearly audible.', hoursAgo: 96, likes: ['nell', 'oskar'] },
      { uid: 'oskar', body: 'Speak for yourself.', hoursAgo: 95.5, likes: ['sam'] },
    ],
  },
  {
    id: 'sight-readers',
    name: 'Sight Readers Anonymous',
    description: 'One new page a day, no stopping, no going back.',
    purpose: 'tips',
    level: 'intermediate',
    tags: 'sight-reading, habits',
    instruments: [],
    isPublic: true,
    weeksOld: 4,
    members: ['chloe', 'minjun', 'fatima', 'ingrid', 'wei'],
    messages: [
      {
        uid: 'chloe',
        body: 'Rule one: keep going. Rule two: see rule one.',
        hoursAgo: 71,
        isHighlight: true,
        likes: ['fatima', 'wei', 'ingrid'],
      },
      {
        uid: 'ingrid',
        body: 'I kept going. It was a different piece by the end.',
        hoursAgo: 45,
        likes: ['chloe'],
      },
    ],
  },
  {
    id: 'late-starters',
    name: 'Late Starters',
    description: 'Began after thirty, fifty or seventy? Pull up a chair.',
    purpose: 'motivation',
    level: 'beginner',
    tags: 'adult beginners',
    instruments: [],
    isPublic: true,
    weeksOld: 7,
    members: ['paolo', 'grace', 'kai', 'tomas'],
    messages: [
      { uid: 'paolo', body: 'What did you play today that you couldn’t last month?', hoursAgo: 25 },
      { uid: 'kai', body: 'An F chord. All six strings!', hoursAgo: 24, likes: ['paolo', 'grace', 'tomas'] },
    ],
  },
  {
    id: 'groove-lab',
    name: 'Groove Lab',
    description: 'Drums, bass and anybody with a metronome they’re still on speaking terms with.',
    purpose: 'general',
    level: 'advanced',
    tags: 'rhythm, jazz',
    instruments: ['drums', 'doublebass', 'saxophone'],
    isPublic: true,
    weeksOld: 3,
    members: ['jamal', 'kwame', 'sam'],
    messages: [
      { uid: 'jamal', body: 'Homework: sixty beats a minute, and make it feel good.', hoursAgo: 40 },
    ],
  },
  {
    id: 'song-circle',
    name: 'Song Circle',
    description: 'Singers and the people who play for them.',
    purpose: 'feedback',
    level: 'all levels',
    tags: 'voice, accompaniment',
    instruments: ['voice', 'piano', 'guitar'],
    isPublic: true,
    weeksOld: 2,
    members: ['aroha', 'lucia', 'minjun', 'elif'],
    messages: [
      {
        uid: 'aroha',
        body: 'Who accompanies me on Thursday? Nothing above a B flat, I promise.',
        hoursAgo: 12,
      },
    ],
  },
  {
    id: 'silk-and-wood',
    name: 'Silk & Wood',
    description: 'Erhu, pipa and their neighbours from all over the world.',
    purpose: 'general',
    level: 'all levels',
    tags: 'traditional music',
    instruments: ['erhu', 'pipa', 'harp'],
    isPublic: true,
    weeksOld: 2.5,
    members: ['wei', 'mei', 'diego'],
    messages: [
      { uid: 'wei', body: 'New strings today. The cat has left the room.', hoursAgo: 30, likes: ['mei'] },
    ],
  },
];

/** Invitations that the settled user hasn't answered yet. */
export const GROUP_INVITATIONS = [
  { groupId: 'keys-open', uid: 'selma', invitedBy: 'minjun', hoursAgo: 26 },
  { groupId: 'sight-readers', uid: 'selma', invitedBy: 'chloe', hoursAgo: 0.5 },
];
