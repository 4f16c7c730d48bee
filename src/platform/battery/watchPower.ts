import {
  addBatteryLevelListener,
  addBatteryStateListener,
  addLowPowerModeListener,
  getPowerStateAsync,
  isAvailableAsync,
  type PowerState,
} from 'expo-battery';

export type { PowerState };

/** Reports the current power state, then each change. On a device without a battery service, it never reports. */
export function watchPower(onPower: (power: PowerState) => void): () => void {
  let isOver = false;
  let stops: { remove(): void }[] = [];
  const start = async () => {
    if (!(await isAvailableAsync())) return;
    let power = await getPowerStateAsync();
    if (isOver) return;
    const change = (changed: Partial<PowerState>) => {
      power = { ...power, ...changed };
      onPower(power);
    };
    stops = [
      addBatteryLevelListener(({ batteryLevel }) => change({ batteryLevel })),
      addBatteryStateListener(({ batteryState }) => change({ batteryState })),
      addLowPowerModeListener(({ lowPowerMode }) => change({ lowPowerMode })),
    ];
    onPower(power);
  };
  start().catch(() => undefined); // only used for analytics, so a failure isn't worth a report
  return () => {
    isOver = true;
    for (const stop of stops) stop.remove();
  };
}
