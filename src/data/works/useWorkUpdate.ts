import { useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useMe } from '@/data/users/MeContext';
import { workPostWrites } from './workPosts';
import { workQuestionWrites } from './workQuestions';

/** Everything that the signed-in user can add to the community's pages about works. */
export function useWorkUpdate() {
  const queryClient = useQueryClient();
  const { uid } = useMe().me;
  return useMemo(
    () => ({ ...workPostWrites(queryClient, uid), ...workQuestionWrites(queryClient, uid) }),
    [queryClient, uid],
  );
}
