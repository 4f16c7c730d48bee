import { OnboardListenerState } from '@/data/users/contract/onboarding';
import { onlyUnique } from '@/format/values';
import { assetFolders } from '@/theme/assetFolders';

export interface BadgeInfo {
  title: string;
  type: 'Milestone' | 'Streak' | 'Day' | 'Listen';
  /** Folder of the pictures, inside that of the type. */
  tag: string;
  /** The text that the badge's owner reads. */
  description: string;
  /** The text that visitors of the profile read. */
  publicDescription: string;
  /** The badge isn't shown as a goal to users who don't have it. */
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

const LISTENS: Texts = [
  [25, 'Congrats on 25 days of joining studios and supporting your fellow musicians - you rock!'],
  [
    50,
    'You’ve visited studios for a total of 50 days! Your dedication to supporting others has not gone unnoticed. Bravo!  ',
  ],
  [100, 'Your commitment to your craft and helping others is pure gold - keep shining! '],
  [
    200,
    "You've supported other musicians for 200 days, and that’s a platinum-worthy milestone. Well done, keep pushing boundaries!",
  ],
  [
    365,
    'Here’s to a year of inspiring others through your support! Thank you for being the best kind of community member - a true gem.  ',
  ],
];

const countOf = ([count]: Texts[number]) => count;

/** The numbers of consecutive practice days that earn a badge. */
export const STREAK_BADGES: readonly number[] = STREAKS.map(countOf);
/** The total numbers of practice days that earn a badge. */
export const DAY_BADGES: readonly number[] = DAYS.map(countOf);
/** The total numbers of listening days that earn a badge. */
export const LISTEN_BADGES: readonly number[] = LISTENS.map(countOf);

const makeFamily = (
  type: BadgeInfo['type'],
  texts: Texts,
  getTitle: (count: number) => string,
  getPublicDescription: (count: number) => string,
) =>
  texts.map(
    ([count, description]): BadgeInfo => ({
      title: getTitle(count),
      type,
      tag: `${type.toLowerCase()}${count}`,
      description,
      publicDescription: getPublicDescription(count),
      isHidden: false,
    }),
  );

const families = [
  ...makeFamily(
    'Streak',
    STREAKS,
    (count) => `${count} Day Streak`,
    (count) => `Earned by practicing for ${count} consecutive days.`,
  ),
  ...makeFamily(
    'Day',
    DAYS,
    (count) => `${count} Practice Days`,
    (count) => `Earned after practicing for a total of ${count} days.`,
  ),
  ...makeFamily(
    'Listen',
    LISTENS,
    (count) => `${count} Listening Days`,
    (count) =>
      `The best way to practice is together. This badge is earned after tuning into others’ studios for a total of ${count} days. `,
  ),
];

const makeMilestone = (
  title: string,
  tag: string,
  description: string,
  publicDescription = description,
): BadgeInfo => ({ title, type: 'Milestone', tag, description, publicDescription, isHidden: true });

/** Some keys of `BADGE_MAP` have no entry, because their badges are no longer given. */
export const BADGE_INFO: Readonly<Partial<Record<string, BadgeInfo>>> = {
  newbie: makeMilestone('Star on the Rise', 'Star-on-the-Rise', 'Earned by opening a public studio.'),
  scholar: makeMilestone(
    'Apprentice of Honor',
    'Masterclass-Graduate',
    'I submitted 3 (or more) great WIPs and was selected to attend future classes with a Virel virtuoso!  ',
  ),
  captain: makeMilestone(
    'Session Captain',
    'Session-Captain',
    'Come practice with me! I’ve hosted 5 (or more) Sessions on Virel and helped the community review a music skill.',
  ),
  founding: makeMilestone(
    'Trailblazer',
    'Trailblazer',
    'I was one of the earliest members of Virel. It’s changed a lot! ',
  ),
  social: makeMilestone(
    'Music lover',
    'Music-Lover',
    "Hooray! You're a listener, a Music Lover, and an inspiration. Badge unlocked!",
    'Earned by joining your first ever studio.',
  ),
  teacher: makeMilestone(
    'Guiding Light',
    'Guiding-Light',
    'I love seeing others improve in their WIPs, and I give my support in the comments section whenever I can. ',
  ),
  ...Object.fromEntries(families.map((badge) => [badge.tag, badge])),
};

/** The order must not change: the backend stores a badge as its position in this list. */
export const BADGE_MAP: readonly string[] = [
  'newbie',
  'hundredDays',
  'listener',
  'streak',
  'scholar',
  'captain',
  'founding',
  'social',
  'teacher',
  ...families.map(({ tag }) => tag),
];

export const BADGES_URL = assetFolders.badges;

export const getBadgePicture = ({ type, tag }: Pick<BadgeInfo, 'type' | 'tag'>, isEarned = true): string =>
  `${BADGES_URL}${type}s/${tag}/${isEarned ? 'Earned' : 'Unearned'}.webp`;

/** The badge that a finished studio has earned. `user` has the longest streak before that studio. */
export function getBadge(
  streak: number,
  totalDayCount: number,
  user: { streakCount?: number },
): BadgeInfo | undefined {
  if (DAY_BADGES.includes(totalDayCount)) return BADGE_INFO[`day${totalDayCount}`];
  const isNew = STREAK_BADGES.includes(streak) && (user.streakCount ?? 0) < streak;
  return isNew ? BADGE_INFO[`streak${streak}`] : undefined;
}

interface BadgeOwner {
  /** Positions in `BADGE_MAP`. */
  badgesOwned?: readonly number[];
  onboardListenerState?: OnboardListenerState;
  streakCount?: number;
}

/**
 * The keys of the badges on a profile: first those given by the backend, then those reached by practice and
 * listening.
 */
export function getBadgeArray(user: BadgeOwner, practiceDays: number, listeningDays: number): string[] {
  const { badgesOwned = [], onboardListenerState = OnboardListenerState.New, streakCount = 0 } = user;
  const reached = (family: string, thresholds: readonly number[], count: number) =>
    thresholds.filter((threshold) => threshold <= count).map((threshold) => `${family}${threshold}`);
  const given = badgesOwned.map((position) => BADGE_MAP[position] ?? '').filter((key) => BADGE_INFO[key]);
  const keys = [
    ...given,
    ...(onboardListenerState >= OnboardListenerState.Badge ? ['social'] : []),
    ...reached('streak', STREAK_BADGES, streakCount),
    ...reached('day', DAY_BADGES, practiceDays),
    ...reached('listen', LISTEN_BADGES, listeningDays),
  ];
  return keys.filter(onlyUnique);
}
