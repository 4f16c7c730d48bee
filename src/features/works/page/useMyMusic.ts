/*
 * Compares a work with the current user's library query and wraps the add and remove mutations, so
 * that the outcome reaches the user as a toast or a failure notice and the caller gets a promise
 * that doesn't reject.
 */
import { noop } from '@/base/noop';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { useMe } from '@/data/users/MeContext';
import type { Work } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';
import {
  useAddToMySongsMutation,
  useRemoveFromMySongsMutation,
  useUserSongsQuery,
} from '@/data/works/userSongs';
import { showNotSaved } from '@/ui/notices/failedWrites';
import { useToasts } from '@/ui/notices/useToasts';

/** Whether the work is in the user's library, with functions to add and remove it. */
export function useMyMusic(work: Work) {
  const { uid } = useMe().me;
  const library = useFlattenPages(useUserSongsQuery({ args: { userId: uid, lookupType: 'playCount' } }).data);
  const { onShowToast } = useToasts();
  const onError = () => showNotSaved();

  const isPiece = work.songType === WorkType.Music;
  const adding = useAddToMySongsMutation({
    onSuccess: () => onShowToast(isPiece ? 'New piece added!' : 'New technique added!'),
    onError,
  });
  const removing = useRemoveFromMySongsMutation({
    onSuccess: () => onShowToast(isPiece ? 'Piece removed' : 'Technique removed'),
    onError,
  });
  return {
    isMine: library.some(({ id }) => id === work.id),
    isChanging: adding.isPending || removing.isPending,
    // The second handler swallows the rejection, because `onError` takes care of telling the user.
    // Without it, a failed write would be an unhandled rejection for callers that don't catch it.
    add: () => adding.mutateAsync(work).then(noop, noop),
    remove: () => removing.mutateAsync({ songId: work.id }).catch(noop),
  };
}
