import { INSTRUMENTS_MAP } from '@/data/users/contract/instruments';

/** The tabs of the filter on the Live tab, in this order. */
export const TAB_LABELS = {
  studio_foryou: 'For you',
  studio_people: 'People',
  studio_instruments: 'Instruments',
  studio_music: 'Music',
} as const;
export type LiveTab = keyof typeof TAB_LABELS;

/** The categories under each tab. Invitations don't have a tab of their own. */
export const TAB_TO_CATEGORY_MAP: Readonly<Record<LiveTab | 'studio_invites', readonly string[]>> = {
  studio_invites: ['studio_invited'],
  studio_foryou: [
    'studio_performance',
    'people_quest_team',
    'studio_with_friends',
    'studio_popular',
    'people_new',
    'studio_recent',
  ],
  studio_music: ['music_in_your_library', 'music_you_might_like'],
  studio_instruments: Object.keys(INSTRUMENTS_MAP).filter((key) => key !== 'music'),
  studio_people: ['people_following', 'people_meet_someone_new', 'people_experienced', 'people_popular'],
};

export const CATEGORY_LABELS: Readonly<Partial<Record<string, string>>> = {
  people_following: 'Following',
  studio_invited: 'Invited',
  studio_featured: 'Featured',
  studio_popular: 'Trending',
  studio_with_friends: 'Friends listening',
  studio_recent: 'Recent',
  studio_performance: 'Performances',
  music_in_your_library: 'In your library',
  music_you_might_like: 'Popular music on Virel',
  people_popular: 'Popular on Virel',
  people_new: 'New to Virel',
  people_meet_someone_new: 'Meet someone new',
  people_experienced: 'Experienced musicians',
  people_quest_team: 'Quest teammates',
  ...INSTRUMENTS_MAP,
};
