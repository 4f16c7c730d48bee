import { useEffect, useState } from 'react';

import { watchKeyboard } from '@/platform/keyboard/watchKeyboard';

type PhonePlatform = 'ios' | 'android';

const EVERY_PHONE: readonly PhonePlatform[] = ['ios', 'android'];

/** 0 while the on-screen keyboard is hidden, and on platforms that aren't listed. */
export function useKeyboardHeight(platforms = EVERY_PHONE): number {
  const [height, setHeight] = useState(0);
  const isWatching = platforms.includes('android');
  useEffect(() => (isWatching ? watchKeyboard(setHeight) : undefined), [isWatching]);
  return height;
}
