import type { Instrument } from '@/data/users/contract/instruments';

export interface SeedGroup {
  id: string;
  name: string;
  description: string;
  purpose: 'motivation' | 'feedback' | 'tips' | 'fandom' | 'general';
  level: string;
  tags: string;
  instruments: readonly Instrument[];
  isPublic: boolean;
  weeksOld: number;
  /** The first member founded the group; the second helps to run it. */
  members: readonly string[];
  /** Newest last. */
  messages: readonly SeedMessage[];
}

export interface SeedMessage {
  uid: string;
  body: string;
  hoursAgo: number;
  isHighlight?: true;
  likes?: readonly string[];
  replies?: readonly { uid: string; body: string }[];
}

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
    members: ['priya', 'paolo', 'selma', 'nell', 'hannah', 'minjun', 'elif', 'chloe'],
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
];

/** Waits for an answer on the settled user's list of invitations. */
export const GROUP_INVITATION = { groupId: 'keys-open', uid: 'selma', invitedBy: 'minjun' };
