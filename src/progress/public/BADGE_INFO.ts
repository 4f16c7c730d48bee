/** What a badge is called and says. */
export interface BadgeInfo {
  title: string;
  type: 'Milestone' | 'Streak' | 'Day' | 'Listen';
  /** Its folder among the pictures of its type. */
  tag: string;
  /** For its owner. */
  description: string;
  /** For who looks at somebody's profile. */
  publicDescription: string;
  /** Not shown as a goal to those who don't have it. */
  isHidden: boolean;
}

type Texts = readonly [count: number, description: string][];

const RAISED = 'You keep raising the bar! Congrats on reaching your longest streak yet.';

const STREAKS: Texts = [
  [3, 'Congratulations on reaching your first 3 day streak – keep up the great work!'],
  [7, 'You’ve played consistently for a full week! How does it feel? '],
  [
    14,
    'You’re on fire – two weeks of daily practice takes serious determination. This is greatness in the making. ',
  ],
  [
    30,
    'You broke your own record! Congrats on reaching a full month of practice, and earning serious bragging rights.  ',
  ],
  [50, 'Your determination is pure gold. Your hard work has upgraded your badge – way to go! '],
  [75, RAISED],
  [125, RAISED],
  [180, RAISED],
  [250, RAISED],
  [
    365,
    'A full year of consistent practice. Only 0.1% of Virel users have held a streak for this long. You’re unstoppable! ',
  ],
];

const DAYS: Texts = [
  [5, 'Progress is a road paved with days of practice. Way to go on reaching your first five! '],
  [10, '10 days of practice already? Now that’s impressive, let’s keep this rhythm going! '],
  [25, 'A big round of applause for reaching 25 days of practice! Can you feel the difference? '],
  [
    50,
    'You’ve reached 50 days of practice, and that’s music to our ears! Keep on playing and bringing the magic. ',
  ],
  [
    100,
    'Congrats on reaching the golden milestone of 100 days of music practice! Your skills are shining brighter than ever.  ',
  ],
  [
    200,
    "We're loving the sound of your success! Congratulations on 200 days of practice and reaching platinum.  ",
  ],
  [
    365,
    "You've reached a major milestone, and it's time to celebrate! Kudos on a whole year of music practice, you crushed it. ",
  ],
];

/** Consecutive days of practice that earn a badge. */
export const STREAK_BADGES: readonly number[] = STREAKS.map(([count]) => count);

/** Days with practice, all time, that earn a badge. */
export const DAY_BADGES: readonly number[] = DAYS.map(([count]) => count);

const streakBadges = STREAKS.map(
  ([count, description]): BadgeInfo => ({
    title: `${count} Day Streak`,
    type: 'Streak',
    tag: `streak${count}`,
    description,
    publicDescription: `Earned by practicing for ${count} consecutive days.`,
    isHidden: false,
  }),
);

const dayBadges = DAYS.map(
  ([count, description]): BadgeInfo => ({
    title: `${count} Practice Days`,
    type: 'Day',
    tag: `day${count}`,
    description,
    publicDescription: `Earned after practicing for a total of ${count} days.`,
    isHidden: false,
  }),
);

export const BADGE_INFO: Readonly<Partial<Record<string, BadgeInfo>>> = Object.fromEntries(
  [...streakBadges, ...dayBadges].map((badge) => [badge.tag, badge]),
);
