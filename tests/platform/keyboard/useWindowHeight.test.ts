import { renderHook } from '@testing-library/react-native';
import { useWindowHeight } from '@/platform/keyboard/useWindowHeight.web';

test.each([
  { where: 'in Safari while the page is magnified', innerHeight: 350, clientHeight: 700, height: 700 },
  { where: 'on a phone that hides the address bar', innerHeight: 756, clientHeight: 700, height: 756 },
])('the window keeps its height $where', ({ innerHeight, clientHeight, height }) => {
  Object.assign(window, { innerHeight });
  Object.assign(globalThis, { document: { documentElement: { clientHeight } } });
  expect(renderHook(useWindowHeight).result.current).toBe(height);
});
