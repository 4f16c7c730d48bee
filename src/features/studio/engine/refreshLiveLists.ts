import type { QueryClient } from '@tanstack/react-query';
import { invalidateStudiosInProgress } from '@/data/studios/liveNow';

/** The backend needs a moment to remove an ended studio from the lists. */
const DELAY_MS = 2000;

export const refreshLiveLists = (queryClient: QueryClient): void =>
  void setTimeout(() => invalidateStudiosInProgress(queryClient), DELAY_MS);
