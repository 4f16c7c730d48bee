import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef } from 'react';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';

/** Once the list has drawn its new rows. */
const SCROLL_MS = 50;

/** Replies stand below all others: the list follows an own one to its end, until a finger moves it. */
export function useReplyInSight(
  list: RefObject<FlashListRef<LoungeMessageRecord> | null>,
  replies: readonly LoungeMessageRecord[],
  isEnded: boolean,
) {
  const isFollowing = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: more replies may come before the own one
  useEffect(() => {
    if (!isFollowing.current) return;
    isFollowing.current = !isEnded;
    const timer = setTimeout(() => void list.current?.scrollToEnd({ animated: true }), SCROLL_MS);
    return () => clearTimeout(timer);
  }, [list, replies]);
  return {
    follow: () => {
      isFollowing.current = true;
    },
    stopFollowing: () => {
      isFollowing.current = false;
    },
  };
}
