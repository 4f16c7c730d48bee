import { goTo } from '@/base/navigation/navigate';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { useThreadStore } from '@/features/chat/public/useThreadStore';

/** Opens the replies to a highlight, from within the page of its challenge. */
export function openChallengeThread(highlight: LoungeMessageRecord): void {
  useThreadStore.getState().initThreadMessage(highlight);
  goTo('Challenge', { screen: 'Challenge Reply', params: { threadId: highlight.id } });
}
