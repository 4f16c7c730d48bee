import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { overlaySheet } from '@/app/routeOptions';
import { createPageStack } from '@/base/navigation/createPageStack';
import { goBack, goTo } from '@/base/navigation/navigate';
import { navigationRef } from '@/base/navigation/navigationRef';
import { PreviewAmps } from '@/features/studio/lobby/public/PreviewAmps';

const Stack = createPageStack<Record<string, object | undefined>>();
const FRAME_MS = 16;

/** How far the ring swings within the next five seconds. */
function measureSwing(): number {
  const isRing = ({ props }: ReactTestInstance) => props.jestAnimatedStyle?.value.transform;
  const sizes = Array.from({ length: 5000 / FRAME_MS }, () => {
    act(() => jest.advanceTimersByTime(FRAME_MS));
    const [{ scale }] = screen.UNSAFE_root.findAll(isRing).map(isRing)[0];
    return scale;
  });
  return Math.max(...sizes) - Math.min(...sizes);
}

test('a ring pulses behind a sheet, rests behind a page, and afterwards pulses as before', () => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Live">{() => <PreviewAmps color="Gravity" width={90} />}</Stack.Screen>
        <Stack.Screen name="Popover" options={overlaySheet}>
          {() => null}
        </Stack.Screen>
        <Stack.Screen name="Profile">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const swing = measureSwing();
  expect(swing).toBeGreaterThan(0.1);
  act(() => goTo('Popover', {} as never));
  expect(measureSwing()).toBeCloseTo(swing);
  for (let visit = 0; visit < 3; visit++) {
    act(() => goTo('Profile', { userId: 'a' }));
    expect(measureSwing()).toBe(0);
    act(() => void goBack());
    expect(measureSwing()).toBeCloseTo(swing);
  }
});
