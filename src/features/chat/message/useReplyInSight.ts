import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef } from 'react';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';

/** Gives the list time to render its new rows. */
const SCROLL_MS = 50;

interface Thread {
  list: RefObject<FlashListRef<LoungeMessageRecord> | null>;
  replies: readonly LoungeMessageRecord[];
  isEnded: boolean;
  inverted: boolean;
}

/** After the user has replied, scrolls the list to its end, where the reply appears, until they drag it. */
export function useReplyInSight({ list, replies, isEnded, inverted }: Thread) {
  const isFollowing = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: more replies may come before the own one
  useEffect(() => {
    if (!isFollowing.current) return;
    isFollowing.current = !isEnded;
    const scroll = () => void list.current?.[inverted ? 'scrollToTop' : 'scrollToEnd']({ animated: true });
    const timer = setTimeout(scroll, SCROLL_MS);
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
