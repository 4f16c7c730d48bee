interface LiveNow {
  uid: string;
  minutesAgo: number;
  bio: string;
  /** Ids of works, in the order of the playlist. */
  workIds: readonly string[];
  listeners: readonly string[];
}

/** Studios that are already live when the community is seeded. */
export const LIVE_NOW: readonly LiveNow[] = [
  {
    uid: 'lucia',
    minutesAgo: 23,
    bio: 'Tárrega with the windows open',
    workIds: ['tarrega-lagrima', 'tarrega-recuerdos-de-la-alhambra'],
    listeners: ['hannah', 'kwame', 'diego'],
  },
  {
    uid: 'minjun',
    minutesAgo: 9,
    bio: 'Ravel, slowly. Very slowly.',
    workIds: ['satie-gymnopedie-no-1', 'ravel-jeux-d-eau'],
    listeners: ['nell', 'elif'],
  },
];
