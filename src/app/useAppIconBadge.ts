import { useEffect } from 'react';
import { handleError } from '@/base/handleError';
import { services } from '@/base/services';

/** 0 removes the badge. */
export function useAppIconBadge(count: number): void {
  useEffect(() => {
    services().notifications.setBadgeCount(count).catch(handleError);
  }, [count]);
}
