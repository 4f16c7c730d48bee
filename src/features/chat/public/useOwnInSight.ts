import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef } from 'react';

/** Gives the list time to render its new rows. */
const SCROLL_MS = 50;

interface Chat<Row> {
  list: RefObject<FlashListRef<Row> | null>;
  rows: readonly Row[];
  /** Whether the user's message is certainly among the rows, so that later ones no longer scroll the list. */
  isThere: boolean;
  inverted: boolean;
}

/** After the user has sent something, scrolls the list to its end, where that appears, until they drag it. */
export function useOwnInSight<Row>({ list, rows, isThere, inverted }: Chat<Row>) {
  const isFollowing = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: others' rows may come before the user's
  useEffect(() => {
    if (!isFollowing.current) return;
    isFollowing.current = !isThere;
    const scroll = () => void list.current?.[inverted ? 'scrollToTop' : 'scrollToEnd']({ animated: true });
    setTimeout(scroll, SCROLL_MS);
  }, [list, rows]);
  return {
    follow: () => {
      isFollowing.current = true;
    },
    stopFollowing: () => {
      isFollowing.current = false;
    },
  };
}
