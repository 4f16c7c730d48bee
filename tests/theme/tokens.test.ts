import { getDeviceSizeClass } from '@/theme/deviceSize';

it.each([
  [360, 'small'],
  [360.5, 'M'],
  [411.4, 'M'],
  [413.9, 'M'],
  [414, 'L'],
  [767.9, 'L'],
  [768, 'XL'],
])('a window %d points wide is of class %s', (width, size) => {
  expect(getDeviceSizeClass(width)).toBe(size);
});

/** Loads the tokens as they are in a window of this width. */
function loadTokens(width: number) {
  let tokens = {} as Pick<typeof import('@/theme/Font'), 'Font'> &
    Pick<typeof import('@/theme/Space'), 'Space'> &
    Pick<typeof import('@/theme/Width'), 'Width'>;
  jest.isolateModules(() => {
    const { Dimensions } = require('react-native') as typeof import('react-native');
    jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height: 800, scale: 2, fontScale: 1 });
    tokens = {
      ...require('@/theme/Font'),
      ...require('@/theme/Space'),
      ...require('@/theme/Width'),
    };
  });
  return tokens;
}

it.each([
  [360, { space: 14, body: [16, 22], title: [52, 72], image: 30, wide: 166, dot: 12 }],
  [411.4, { space: 16, body: [18, 25], title: [58, 62], image: 32, wide: 200, dot: 12 }],
  [480, { space: 16, body: [18, 25], title: [62, 82], image: 32, wide: 200, dot: 12 }],
  [800, { space: 24, body: [20, 28], title: [82, 112], image: 40, wide: 252, dot: 16 }],
])('measures in a window %d points wide', (width, expected) => {
  const { Font, Space, Width } = loadTokens(width);
  expect({
    space: Space.M,
    body: [Font.Body1.Size, Font.Body1.Line],
    title: [Font.H0.Size, Font.H0.Line],
    image: Width.ImageXXS,
    wide: Width.ImageXXXL,
    dot: Width.Dot,
  }).toEqual(expected);
  expect(Width.Screen).toBe(width);
});
