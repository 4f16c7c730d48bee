import { useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { workPostWrites } from './workPosts';
import { workQuestionWrites } from './workQuestions';

/** Everything that the signed-in user can add to the community's pages about works. */
export function useWorkUpdate() {
  const queryClient = useQueryClient();
  return useMemo(
    () => ({ ...workPostWrites(queryClient), ...workQuestionWrites(queryClient) }),
    [queryClient],
  );
}
