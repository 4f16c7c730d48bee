import { useMutation, useQueryClient } from '@tanstack/react-query';
import { DB_STUDIOS } from '@/base/collections';
import { dbUpdate } from '@/base/dbUpdate';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { updateStudioInCache } from '@/data/studios/studioRecord';
import { documentPath } from '@/platform/database/documentPath';

/** Sets the song that the player is playing. An empty id means none. */
export function useUpdateCurrentSongMutation() {
  const queryClient = useQueryClient();
  return useMutation({
    mutationFn: ({ studio, currentSongId }: { studio: Pick<StudioRecord, 'id'>; currentSongId: string }) =>
      dbUpdate(documentPath(DB_STUDIOS, studio.id), { currentSongId }, () =>
        updateStudioInCache({ queryClient, studioId: studio.id, studio: { currentSongId } }),
      ),
  });
}
