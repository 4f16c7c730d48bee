import { useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { followWrites } from './followWrites';
import { useMe } from './MeContext';

export function useUserFollow() {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  return useMemo(() => followWrites(queryClient, uid), [queryClient, uid]);
}
