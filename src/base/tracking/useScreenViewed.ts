/*
 * Tracks an event when the component mounts, and again if the name changes.
 */
import { useEffect } from 'react';
import { track } from './track';

export function useScreenViewed(eventName: string): void {
  useEffect(() => track(eventName), [eventName]);
}
