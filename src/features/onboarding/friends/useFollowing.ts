import { useCallback, useState } from 'react';
import { track } from '@/base/tracking/track';
import { useUserFollow } from '@/data/users/follows';
import { useMe } from '@/data/users/MeContext';
import { showNotSaved } from '@/ui/notices/showNotSaved';

/** Combines the people who were followed before with the changes made on this page. */
export function useFollowing(followed: readonly { uid: string }[]) {
  const { uid } = useMe().me;
  const { onFollowUpdate, onUnfollowUpdate } = useUserFollow();
  const [changes, setChanges] = useState<Readonly<Record<string, boolean>>>({});
  const isFollowing = useCallback(
    (userId: string) => changes[userId] ?? followed.some((user) => user.uid === userId),
    [changes, followed],
  );

  const toggle = async ({ id }: { id: string }) => {
    const isNew = !isFollowing(id);
    if (isNew) track('Follow Button Tapped', { userId: uid, source: 'fte_make_friends' });
    const outcome = await (isNew ? onFollowUpdate(id) : onUnfollowUpdate(id));
    if (outcome === 'written') setChanges((current) => ({ ...current, [id]: isNew }));
    else showNotSaved();
  };
  return { isFollowing, toggle };
}
