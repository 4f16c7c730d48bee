/** Players go live in turn, so that there is always a studio to listen to. */
interface LiveTurn {
  uid: string;
  bio: string;
  /** Ids of works, in the order of the playlist. */
  workIds: readonly string[];
  listeners: readonly string[];
}

export const LIVE_TURNS: readonly LiveTurn[] = [
  {
    uid: 'lucia',
    bio: 'Tárrega with the windows open',
    workIds: ['tarrega-lagrima', 'tarrega-recuerdos-de-la-alhambra'],
    listeners: ['hannah', 'kwame', 'diego'],
  },
  {
    uid: 'minjun',
    bio: 'Ravel, slowly. Very slowly.',
    workIds: ['satie-gymnopedie-no-1', 'ravel-jeux-d-eau'],
    listeners: ['nell', 'elif'],
  },
  {
    uid: 'priya',
    bio: 'Spring sonata, first page',
    workIds: ['beethoven-violin-sonata-no-5-spring-allegro'],
    listeners: ['fatima', 'wei'],
  },
  {
    uid: 'aroha',
    bio: 'Warm-ups, then an aria',
    workIds: ['vaccai-practical-method', 'handel-lascia-ch-io-pianga'],
    listeners: ['mei', 'oskar'],
  },
  {
    uid: 'sam',
    bio: 'Low notes for a high mood',
    workIds: ['saint-saens-the-swan'],
    listeners: ['jamal', 'ingrid', 'chloe'],
  },
];

/** How many minutes ago the first turns began. They are already live when the community is seeded. */
export const TURNS_UNDER_WAY = [23, 9] as const;
