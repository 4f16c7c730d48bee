import { goTo } from '@/base/navigation/navigate';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { useThreadStore } from '@/features/chat/public/useThreadStore';

/** For use within a challenge's page only, which knows the challenge's id. */
export function openChallengeThread(highlight: LoungeMessageRecord): void {
  useThreadStore.getState().initThreadMessage(highlight);
  goTo('Challenge', { screen: 'Challenge Reply', params: { threadId: highlight.id } });
}
