import { useEffect } from 'react';
import { track } from './track';

/** Sends a screen's event when the screen is first shown. */
export function useScreenViewed(eventName: string): void {
  useEffect(() => track(eventName), [eventName]);
}
