/*
 * Turns two power readings and the time between them into event properties, or into nothing if
 * they are equal. The change in level and its rate per second are added only when they can be
 * worked out.
 */
import type { EventProperties } from '@/platform/analytics/Analytics';
import type { PowerState } from '@/platform/battery/watchPower';

/** The properties of the analytics event; undefined if nothing has changed. */
export function getPowerChange(
  before: PowerState,
  now: PowerState,
  elapsedMs: number,
): EventProperties | undefined {
  const isSame =
    before.batteryLevel === now.batteryLevel &&
    before.batteryState === now.batteryState &&
    before.lowPowerMode === now.lowPowerMode;
  if (isSame) return undefined;
  // Less than half a second rounds to 0, and the rate is then left out rather than divided by
  // zero. From 0.80 to 0.74 in 60,000 ms gives 60 seconds, a delta of -0.06 and a rate of -0.001.
  const updateIntervalSeconds = Math.round(elapsedMs / 1000);
  // A level of -1 means that it couldn't be read.
  const delta =
    before.batteryLevel === -1 || now.batteryLevel === -1
      ? undefined
      : now.batteryLevel - before.batteryLevel;
  return {
    batteryLevel: now.batteryLevel,
    batteryState: now.batteryState,
    lowPowerMode: now.lowPowerMode,
    previousBatteryLevel: before.batteryLevel,
    previousBatteryState: before.batteryState,
    previousLowPowerMode: before.lowPowerMode,
    updateIntervalSeconds,
    ...(delta !== undefined && { batteryLevelDelta: delta }),
    ...(delta !== undefined &&
      updateIntervalSeconds > 0 && { batteryLevelDeltaTimeNormalized: delta / updateIntervalSeconds }),
  };
}
