import type { StudioRecord } from '@/data/studios/contract/StudioRecord';

/** What the user chooses before opening a studio. */
export type StudioDraft = Pick<StudioRecord, 'tag' | 'bio' | 'isPrivate' | 'currentSongId' | 'isPerformance'>;

export const defaultStudio: StudioDraft = {
  tag: 'music',
  bio: '',
  isPrivate: false,
  currentSongId: '',
  isPerformance: false,
};
