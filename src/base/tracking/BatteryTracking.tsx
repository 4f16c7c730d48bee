/*
 * Compares each power reading with the last one kept, and sends an analytics event when they
 * differ.
 */
import { useEffect } from 'react';
import { type PowerState, watchPower } from '@/platform/battery/watchPower';
import { getPowerChange } from './getPowerChange';
import { track } from './track';

/** Tracks how fast the app drains the battery. */
export function BatteryTracking() {
  useEffect(() => {
    let before: { power: PowerState; time: number } | undefined;
    return watchPower((power) => {
      const time = Date.now();
      const change = before && getPowerChange(before.power, power, time - before.time);
      if (change) track('Power State Changed', change);
      // An unchanged reading isn't kept, so the next change is timed from the last kept one.
      if (change || !before) before = { power, time };
    });
  }, []);
  return null;
}
