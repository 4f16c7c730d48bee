import type { RouteName, TabName } from '@/base/navigation/RootParams';
import { isLinkId } from './isLinkId';
import { PathDefinitions, type PathName } from './PathDefinitions';
import { type AppLink, parseLink } from './parseLink';

export type LinkTarget = { tab: TabName } | { route: RouteName; params?: object };

/** `reads` names what a screen takes from the query besides the ids of its path, `page` one of its own pages. */
type Screen =
  | { tab: TabName }
  | { route: RouteName; reads?: readonly string[]; page?: { screen: string; params: object } };

const SCREENS: { [Name in PathName]?: Screen } = {
  Dashboard: { tab: 'Dashboard' },
  Live: { tab: 'Live' },
  Users: { route: 'Profile' },
  Explore: { tab: 'Explore' },
  Activity: { tab: 'Activity' },
  GroupPreview: { route: 'GroupPreview' },
  MyGroups: { route: 'MyGroups' },
  AppInviteAccepted: {
    route: 'AppInviteAccepted',
    reads: ['inviteForId', 'inviteFromId', 'inviteFromGroup', 'inviteFromGroupFromUserId'],
  },
  Personalize: { route: 'Personalize' },
  GroupChat: { route: 'GroupChat' },
  GroupInvites: { route: 'GroupInvites' },
  CreateStudio: { route: 'CreateStudio', reads: ['perform', 'songId'] },
  StudiosVisited: { route: 'StudiosVisited' },
  StudiosPracticeTime: { route: 'PracticeTime' },
  Shop: { route: 'Shop' },
  ShopCategory: { route: 'ShopCategory' },
  Inventory: { route: 'Inventory' },
  Challenge: { route: 'Challenge', page: { screen: 'Preview', params: { tab: 'progress' } } },
  ChallengeHighlights: { route: 'Challenge', page: { screen: 'Preview', params: { tab: 'highlights' } } },
  Work: { route: 'Work' },
  WorkQuestion: { route: 'WorkQuestion' },
  WorkPost: { route: 'WorkPost' },
  InviteFriends: { route: 'InviteFriendsScreen' },
  QuestTeam: { route: 'QuestDetails' },
};

/** The ids that a link carries for a path; nothing when it is another path or an id is none. */
function matchPath({ path, query }: AppLink, definition: string): Record<string, string> | undefined {
  const given = path.split('/');
  const wanted = definition.split('/');
  if (given.length !== wanted.length) return undefined;
  const ids: Record<string, string> = {};
  for (const [index, word] of wanted.entries()) {
    if (word.startsWith(':')) {
      const name = word.slice(1);
      // Shared profiles keep the placeholder in their path and bring the id in the query.
      const id = query.get(name) ?? given[index];
      if (!isLinkId(id)) return undefined;
      ids[name] = id;
    } else if (word !== given[index]) return undefined;
  }
  return ids;
}

/** Where a link leads; nothing for one that opens no screen. */
export function getLinkTarget(url: string): LinkTarget | undefined {
  const link = parseLink(url);
  if (!link) return undefined;
  for (const [name, definition] of Object.entries(PathDefinitions)) {
    const params = matchPath(link, definition);
    const screen = params && SCREENS[name as PathName];
    if (!screen) continue;
    if ('tab' in screen) return screen;
    for (const field of screen.reads ?? []) {
      const value = link.query.get(field);
      if (isLinkId(value)) params[field] = value;
    }
    const all = { ...params, ...screen.page };
    return { route: screen.route, ...(Object.keys(all).length > 0 && { params: all }) };
  }
  return undefined;
}

/** The studio that a link invites to. */
export function getLinkedStudioId(url: string): string | undefined {
  const link = parseLink(url);
  return link && matchPath(link, PathDefinitions.StudioSolo)?.studioId;
}
