import { useEffect, useEffectEvent } from 'react';
import { LIMIT } from '@/data/contract/LIMIT';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useListenersToStudioQuery } from '@/data/studios/studioListeners';
import { useStudioIsMine } from '@/data/studios/useStudioIsMine';
import { useUsersFollowQuery } from '@/data/users/follows';
import { useMe } from '@/data/users/MeContext';
import { useStudioListenersWithMeAdjustment } from '@/features/studio/engine/public/useStudioListenersWithMeAdjustment';
import { usePagedList } from '@/ui/lists/usePagedList';
import { getAudienceRows } from './getAudienceRows';

/** The rows of the audience sheet. Friends are loaded once the whole audience is known. */
export function useAudience(studio: StudioRecord, isSearching: boolean, search: string) {
  const { uid: userId } = useMe().me;
  const isMine = useStudioIsMine(studio);
  const listenersQuery = useListenersToStudioQuery({
    args: { studioId: studio.id, limit: LIMIT.L },
    options: { enabled: !studio.isDemo, staleTime: 0 },
  });
  const listeners = useStudioListenersWithMeAdjustment(listenersQuery, isMine);
  const listenerPages = usePagedList(listenersQuery);
  const readListeners = useEffectEvent(listenerPages.onEndReached);
  const { data: listenerData, isFetching } = listenersQuery;
  // A short list can't be scrolled to its end, so the next page is requested here.
  useEffect(() => {
    if (!isFetching && listenerData?.pages.length === 1 && listeners.length < LIMIT.L) readListeners();
  }, [isFetching, listenerData, listeners.length]);
  const isWhole = Boolean(studio.isDemo) || (listenerPages.isEnded && !listenerPages.onRetry);
  // The backend refuses invitations from others.
  const canInvite = isMine || !studio.isPrivate;

  const friendsQuery = useUsersFollowQuery({
    args: { userId, followType: 'friends', limit: LIMIT.S },
    options: { enabled: isWhole && canInvite },
  });
  const friendPages = usePagedList(friendsQuery);
  const readFriends = useEffectEvent(friendPages.onEndReached);
  // The friend searched for may be on a later page.
  useEffect(() => {
    if (search !== '' && friendsQuery.data) readFriends();
  }, [search, friendsQuery.data]);

  const readsFriends = isSearching || isWhole;
  return {
    isMine,
    data: getAudienceRows({
      listeners,
      isWhole,
      hasFailed: listenerPages.onRetry !== undefined,
      friends: canInvite && friendsQuery.data ? friendPages.data : undefined,
      hasMoreFriends: isWhole && canInvite && !friendPages.isEnded,
      authorId: studio.authorId,
      isMine,
      isSearching,
      search,
    }),
    onEndReached: readsFriends ? friendPages.onEndReached : listenerPages.onEndReached,
    onRetry: listenerPages.onRetry ?? friendPages.onRetry,
  };
}
