import { useMemo } from 'react';
import { flattenPages } from '@/data/cache/flattenPages';
import type { FirestorePages } from '@/data/cache/useFirestoreInfiniteQuery';
import type { StudioListener } from '@/data/studios/contract/StudioListener';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { useMe } from '@/data/users/MeContext';

const toListener = (me: MeRecord): StudioListener => ({
  ...me,
  tag: me.studioMedia[0] ?? '',
  isEnded: false,
  isAnon: false,
  reaction: '',
  boostsGivenCount: 0,
});

/** Players aren't listed in their own studio. Listeners see themselves even before the backend lists them. */
function adjustListeners(
  listeners: readonly StudioListener[],
  me: MeRecord,
  isWithoutMe: boolean,
): StudioListener[] {
  if (isWithoutMe) return listeners.filter(({ uid }) => uid !== me.uid);
  return listeners.some(({ uid }) => uid === me.uid)
    ? listeners.map((listener) => (listener.uid === me.uid ? { ...listener, isEnded: false } : listener))
    : [...listeners, toListener(me)];
}

export function useStudioListenersWithMeAdjustment(
  { data }: { data?: FirestorePages<StudioListener> },
  isWithoutMe: boolean,
): StudioListener[] {
  const { me } = useMe();
  return useMemo(() => adjustListeners(flattenPages(data), me, isWithoutMe), [data, me, isWithoutMe]);
}
