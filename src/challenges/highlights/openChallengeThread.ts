import { goTo } from '@/app/base/navigation/navigate';
import { useThreadStore } from '@/chat/public/useThreadStore';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';

/** Opens the replies to a highlight, from within the page of its challenge. */
export function openChallengeThread(highlight: LoungeMessageRecord): void {
  useThreadStore.getState().initThreadMessage(highlight);
  goTo('Challenge', { screen: 'Challenge Reply', params: { threadId: highlight.id } });
}
