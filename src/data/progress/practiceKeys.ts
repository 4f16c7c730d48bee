import { getQueryKey } from '@/data/cache/getQueryKey';

const mine = { userId: 'current-user' };

/** What somebody has played and heard: profiles show it of other users too. */
export const getPlayStatsKey = (userId: string) => getQueryKey(['studios', 'playStats'], { userId });
export const getStudiosPlayedKey = (userId: string) => getQueryKey(['studios', 'studiosPlayed'], { userId });
export const getListenStatsKey = (userId: string) => getQueryKey(['studios', 'listenStats'], { userId });

/** What only the signed-in user sees. */
export const MY_CURRENT_STUDIOS_KEY = getQueryKey(['studios', 'studiosCurrent'], mine);
export const MY_LISTENED_STUDIOS_KEY = getQueryKey(['studios', 'studiosListened'], mine);
export const MY_LEAGUE_POSITION_KEY = getQueryKey(['leagues', 'leaguePosition'], mine);
export const MY_RECORDINGS_KEY = getQueryKey(['users', 'userRecordings'], mine);
export const MY_SONG_RECORDINGS_KEY = getQueryKey(['users', 'userSongRecordings'], mine);
export const MY_INVENTORY_KEY = getQueryKey(['users', 'inventory'], mine);
