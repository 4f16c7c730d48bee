import { useSyncExternalStore } from 'react';
import { serverNow } from '@/base/serverTime';

const EACH_MS = 30_000;

const subscribe = (onChange: () => void) => {
  const timer = setInterval(onChange, EACH_MS);
  return () => clearInterval(timer);
};

/**
 * A text such as "5m ago", which changes while it is shown. It uses the backend's clock, because this device's clock
 * may be wrong.
 */
export const useTimeText = (write: (now: number) => string): string =>
  useSyncExternalStore(subscribe, () => write(serverNow()));
