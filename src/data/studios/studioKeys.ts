import { getQueryKey } from '@/data/cache/getQueryKey';

export const getStudioKey = (studioId: string) => getQueryKey(['studios', 'studioProfile'], { studioId });

interface ListenerList {
  studioId: string;
  orderBy?: 'stats';
  limit?: number;
  isEnded?: boolean | null;
}

/** With the studio alone it names all lists of its listeners. */
export const getStudioListenersKey = (list: ListenerList) =>
  getQueryKey(['studios', 'studioListeners'], list);

/** Without `isEnded` it names both counts: of everybody who came, and of those present. */
export const getListenerCountKey = (studioId: string, isEnded?: boolean) =>
  getQueryKey(['studios', 'listenerCount'], { studioId, ...(isEnded !== undefined && { isEnded }) });

export const getPlaylistKey = (studioId: string) => getQueryKey(['studios', 'studioSongs'], { studioId });

export const getStudioFeedbacksKey = (studioId: string) =>
  getQueryKey(['studios', 'studioFeedbacks'], { studioId });

export const getStudioRewardsKey = (studioId: string) =>
  getQueryKey(['studios', 'studioRewards'], { studioId });

export const getStudioRecordingsKey = (studioId: string) =>
  getQueryKey(['studios', 'studioRecordings'], { studioId });

/** The signed-in user's unfinished studios. */
export const MY_CURRENT_STUDIOS_KEY = getQueryKey(['studios', 'studiosCurrent'], { userId: 'current-user' });
