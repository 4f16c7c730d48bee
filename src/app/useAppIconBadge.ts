import { useEffect } from 'react';
import { handleError } from '@/base/handleError';
import { services } from '@/base/services';

/** Shows the number at the app's icon; 0 clears it. */
export function useAppIconBadge(count: number): void {
  useEffect(() => {
    services().notifications.setBadgeCount(count).catch(handleError);
  }, [count]);
}
