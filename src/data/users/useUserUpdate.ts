import { useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { ownWrites } from '@/data/writes/ownWrites';
import { useMe } from './MeContext';

export function useUserUpdate() {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  return useMemo(() => ownWrites(queryClient, uid), [queryClient, uid]);
}
