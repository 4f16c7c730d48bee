import { useFlashListContext } from '@shopify/flash-list';
import { useLayoutEffect } from 'react';

/** The rows below make room for a row that has grown before anybody sees them overlap. */
export function useRowGrowth(content: string | number): void {
  const list = useFlashListContext();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the content decides on the height
  useLayoutEffect(() => list?.layout(), [content]);
}
