import type { StudioListener } from '@/data/studios/contract/StudioListener';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { searchFriends } from '@/data/users/searchFriends';

export type AudienceRow =
  | { type: 'listener'; key: string; listener: StudioListener }
  | { type: 'invite'; key: string; friend: PublicUser }
  | { type: 'invite-empty-state'; key: string; needsToConnectFriends: boolean }
  | { type: 'dropped-by-header' | 'empty-audience' | 'search-friends-header' | 'loading'; key: string };

interface Audience {
  listeners: readonly StudioListener[];
  /** Whether the last page of listeners has loaded. */
  isWhole: boolean;
  /** Whether a page of listeners failed to load. */
  hasFailed: boolean;
  /** Undefined until they have loaded. */
  friends?: readonly PublicUser[];
  hasMoreFriends: boolean;
  authorId: string;
  isMine: boolean;
  isSearching: boolean;
  search: string;
}

const single = <Type extends string>(type: Type) => ({ type, key: type });

/** Sorted by the number of boosts given. */
function toRows(listeners: readonly StudioListener[]): AudienceRow[] {
  return [...listeners]
    .sort((a, b) => b.boostsGivenCount - a.boostsGivenCount)
    .map((listener) => ({ type: 'listener', key: `listener-${listener.uid}`, listener }));
}

function getInvitationRows({ friends, hasMoreFriends, authorId, search }: Audience): AudienceRow[] {
  if (!friends) return [];
  const candidates = searchFriends(friends, search, authorId);
  const needsToConnectFriends = friends.length === 0 && !hasMoreFriends;
  return [
    single('search-friends-header'),
    ...candidates.map((friend) => ({ type: 'invite' as const, key: `invite-${friend.uid}`, friend })),
    ...(candidates.length === 0 && !hasMoreFriends
      ? [{ ...single('invite-empty-state'), needsToConnectFriends }]
      : []),
  ];
}

/** Those who are listening, those who have left, and friends to invite. */
export function getAudienceRows(audience: Audience): AudienceRow[] {
  const { listeners, isWhole, hasFailed, hasMoreFriends, authorId, isMine, isSearching } = audience;
  const loading = (isLoading: boolean) => (isLoading ? [single('loading')] : []);
  const invitations = getInvitationRows(audience);
  if (isSearching) return [...invitations, ...loading(hasMoreFriends)];

  const others = listeners.filter(({ uid }) => uid !== authorId);
  const gone = toRows(others.filter(({ isEnded }) => isEnded));
  const present = toRows(others.filter(({ isEnded }) => !isEnded));
  return [
    ...present,
    ...(gone.length > 0 ? [single('dropped-by-header'), ...gone] : []),
    ...(others.length === 0 && isMine && isWhole ? [single('empty-audience')] : []),
    ...invitations,
    ...loading((!isWhole && !hasFailed) || hasMoreFriends),
  ];
}
