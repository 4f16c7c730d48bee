import { getPowerChange } from '@/base/tracking/getPowerChange';

const power = { batteryLevel: 0.5, batteryState: 1, lowPowerMode: false };

test('a change of the power state includes how fast the level has changed', () => {
  expect(getPowerChange(power, { ...power }, 5000)).toBeUndefined();
  expect(getPowerChange(power, { ...power, batteryLevel: 0.25 }, 9_600)).toEqual({
    ...power,
    batteryLevel: 0.25,
    previousBatteryLevel: 0.5,
    previousBatteryState: 1,
    previousLowPowerMode: false,
    updateIntervalSeconds: 10,
    batteryLevelDelta: -0.25,
    batteryLevelDeltaTimeNormalized: -0.025,
  });
});

test('there is no rate without time, and no difference to an unknown level', () => {
  const atOnce = getPowerChange(power, { ...power, batteryLevel: 1 }, 0);
  expect(atOnce).toMatchObject({ updateIntervalSeconds: 0, batteryLevelDelta: 0.5 });
  expect(atOnce).not.toHaveProperty('batteryLevelDeltaTimeNormalized');
  expect(getPowerChange(power, { ...power, batteryLevel: -1 }, 5000)).not.toHaveProperty('batteryLevelDelta');
});
