import { useFlashListContext } from '@shopify/flash-list';
import { useLayoutEffect } from 'react';

/** When a row has grown, lays the list out again before the next paint, so that rows never overlap. */
export function useRowGrowth(content: string | number): void {
  const list = useFlashListContext();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the content decides on the height
  useLayoutEffect(() => list?.layout(), [content]);
}
