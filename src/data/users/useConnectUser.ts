import { useEffect, useRef } from 'react';
import { handleError } from '@/app/base/handleError';
import { useScreenFocus } from '@/app/base/navigation/useScreenFocus';
import { getUserStudio } from '@/data/studios/getUserStudio';
import { getUser } from './getUser';
import { useUserStore } from './useUserStore';

const isViewed = (uid: string) => useUserStore.getState().uid === uid;

/** A result counts only while its user is still the viewed one. */
async function loadUser(uid: string): Promise<void> {
  const user = await getUser(uid);
  if (!isViewed(uid)) return;
  useUserStore.getState().initUser(user);
  if (user.uid !== uid) return;
  const studio = await getUserStudio(uid);
  if (isViewed(uid)) useUserStore.getState().initUserStudio(studio ? { ...studio, author: user } : null);
}

/** Loads the user whom the profile in front is to show. */
export function useConnectUser(): void {
  const isFocused = useScreenFocus();
  const uid = useUserStore((store) => store.uid);
  const shownUid = useRef('');

  useEffect(() => {
    if (!isFocused || uid === '') return;
    shownUid.current = uid;
    if (useUserStore.getState().user.uid !== uid) loadUser(uid).catch(handleError);
  }, [isFocused, uid]);

  // The profile below may have come to the front before this one goes.
  useEffect(
    () => () => {
      if (isViewed(shownUid.current) || isViewed('')) useUserStore.getState().clearUser();
    },
    [],
  );
}
