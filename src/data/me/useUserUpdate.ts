import { useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useMe } from './MeContext';
import { ownWrites } from './ownWrites';

export function useUserUpdate() {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  return useMemo(() => ownWrites(queryClient, uid), [queryClient, uid]);
}
