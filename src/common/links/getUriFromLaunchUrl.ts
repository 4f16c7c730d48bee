import { isLinkId, parseLink, VIREL_URI_SCHEME } from './parseLink';

type ReadId = (name: string) => string | undefined;

const withId = (folder: string, id: string | undefined) => id && `${folder}/${id}`;

/** Older links have their ids in the query. These functions convert each old path to its current form. */
const REWRITES: Record<string, (id: ReadId) => string | undefined> = {
  users: (id) => withId('users', id('userId')),
  groups: (id) => withId('group-chats', id('groupId')) ?? 'groups',
  'group-invites': () => 'group-invites',
  studios: (id) => withId('studios', id('studioId')),
  challenges: (id) => withId('challenges', id('challengeId')),
  songs(id) {
    const song = withId('songs', id('songId'));
    const postId = id('postId');
    return song && postId ? `${song}/posts/${postId}` : song;
  },
  home: () => 'home',
  personalize: () => 'personalize',
  live: () => 'live',
  quests: (id) => withId('quests', id('teamId')),
};

/** Converts an older link to its current form; undefined if the link isn't an older one. */
export function getUriFromLaunchUrl(url: string): string | undefined {
  const link = url.includes('explore') ? undefined : parseLink(url);
  if (!link || !Object.hasOwn(REWRITES, link.path)) return undefined;
  const path = REWRITES[link.path]?.((name) => {
    const values = link.query.getAll(name);
    return values.length === 1 && isLinkId(values[0]) ? values[0] : undefined;
  });
  return path && VIREL_URI_SCHEME + path;
}
