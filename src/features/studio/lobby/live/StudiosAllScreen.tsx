import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { invalidateGroupLists } from '@/data/groups/groupLists';
import type { LiveTab } from '@/data/studios/contract/liveCategories';
import { useListenOnboardComplete } from '@/features/studio/lobby/public/useListenOnboardComplete';
import { usePrecacheStudioBackgrounds } from '@/features/studio/lobby/usePrecacheStudioBackgrounds';
import { OKA } from '@/ui/OKA';
import { StudiosHeader } from './StudiosHeader';
import { StudiosLiveNow } from './StudiosLiveNow';

/** The "Live" tab. */
export function StudiosAllScreen() {
  const queryClient = useQueryClient();
  const isFocused = useScreenFocus();
  const isListenOnboardComplete = useListenOnboardComplete();
  const [filterType, setFilterType] = useState<LiveTab>('studio_foryou');
  usePrecacheStudioBackgrounds();
  useEffect(() => {
    if (isFocused) invalidateGroupLists(queryClient);
  }, [queryClient, isFocused]);

  return (
    <OKA.Page>
      {isListenOnboardComplete && <StudiosHeader filterType={filterType} setFilterType={setFilterType} />}
      <StudiosLiveNow
        filterType={filterType}
        setFilterType={setFilterType}
        isListenOnboardComplete={isListenOnboardComplete}
      />
    </OKA.Page>
  );
}
