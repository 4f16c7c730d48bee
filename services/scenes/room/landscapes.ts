/*
 * Builds the view outside the window as SVG markup, on an area 1000 wide and 720 high, leaving the
 * sky open at the top. Each landscape takes its air colour from the Sky and stacks its layers from
 * back to front, since later markup covers earlier. `far` gets smaller distances towards the
 * front, so rear layers sink into the haze. Lights such as windows and reflections skip it.
 */
import { lit, mix, shaded } from '../svg/colors';
import { gradient } from '../svg/paints';
import { box, ellipse, puff, shape } from '../svg/shapes';
import type { Sky } from './sky';

type Landscape = (sky: Sky) => string;

/** The further away things are, the more they take on the colour of the air. */
const far = (color: string, sky: Sky, distance: number, dimmed = 0.38) =>
  mix(sky.isDark ? shaded(color, dimmed) : color, sky.haze, distance);

const mountains: Landscape = (sky) => {
  // The caps repeat the coordinates of the peaks, such as 340 330 and 700 300 in the rear range,
  // so a peak and its snow have to move together.
  const snow = far('#f4f0ff', sky, 0.35);
  return [
    shape(
      'M-20 720V500L120 380 220 460 340 330 470 470 560 400 700 300 830 430 920 370 1020 460V720Z',
      gradient(far('#7b74b8', sky, 0.6), far('#9a8fd0', sky, 0.75)),
    ),
    shape(
      'M340 330L296 378 322 372 344 392 364 370 390 384ZM700 300L650 350 676 342 702 366 726 344 752 362Z',
      snow,
    ),
    shape(
      'M-20 720V600L90 510 200 590 330 480 450 600 620 500 760 610 880 520 1020 610V720Z',
      gradient(far('#4e5a9a', sky, 0.35), far('#5f6cae', sky, 0.5)),
    ),
    shape(
      'M330 480L300 508 326 504 346 518 364 506ZM620 500L588 518 616 516 640 530 656 516Z',
      snow,
      'opacity=".7"',
    ),
    shape('M-20 720V660Q160 590 330 650T660 640 1020 650V720Z', far('#2f6a74', sky, 0.18)),
    [60, 120, 180, 250, 760, 830, 890, 950]
      .map((x, index) => {
        // Runs through 60, 80 and 100. The path's steps keep the foot at 654 and 68 wide around x;
        // a height of 80 puts the tip at 574.
        const height = 60 + (index % 3) * 20;
        return shape(
          `M${x} ${654 - height}l24 ${height * 0.5}h-10l20 ${height * 0.5}h-68l20-${height * 0.5}h-10Z`,
          far('#1f4f5f', sky, 0.12),
        );
      })
      .join(''),
  ].join('');
};

const city: Landscape = (sky) => {
  const windowColor = sky.isDark ? '#ffd98a' : lit(sky.low, 0.5);
  const houses = (distance: number, tops: readonly number[], color: string) =>
    tops
      .map((top, index) => {
        const width = 1000 / tops.length;
        const x = index * width;
        // A top at 480 leaves 220 / 34, so 6 rows. Position decides which windows are missing, not
        // chance, so the drawing comes out the same each time: the first house lacks the left
        // window in row 0, as 0 % 4 is 0, and keeps the right one.
        const windows = Array.from({ length: Math.floor((700 - top) / 34) }, (_, row) =>
          [0.24, 0.56].map((share, column) =>
            (row * 7 + column * 5 + index * 3) % 4 === 0
              ? ''
              : box(
                  [x + width * share, top + 18 + row * 34],
                  width * 0.16,
                  15,
                  windowColor,
                  2,
                  `opacity="${sky.isDark ? 0.85 : 0.5}"`,
                ),
          ),
        );
        // Only the near row, at 0.22, shows windows. The pairs are flattened first, as joining
        // nested arrays would put commas into the markup.
        return (
          box(
            [x, top],
            width - 5,
            720 - top,
            gradient(far(color, sky, distance), far(color, sky, distance + 0.2)),
            5,
          ) + (distance < 0.4 ? windows.flat().join('') : '')
        );
      })
      .join('');
  return [
    houses(0.7, [470, 400, 440, 350, 420, 300, 390, 450, 340, 410, 460, 380], '#6a63b0'),
    houses(0.22, [560, 480, 590, 520, 610, 600, 530, 590, 470, 570], '#3d3a7c'),
    shape('M842 470V410H846V470Z', far('#3d3a7c', sky, 0.2)) + ellipse([844, 408], 5, 5, '#ff7f9d'),
  ].join('');
};

const clouds: Landscape = (sky) => {
  // Nine bumps are 40 degrees apart, so steps of 20 turn every other puff by half a bump. The box
  // fills from y + 30 down to 750, past the lower edge.
  const bank = (y: number, distance: number, shift: number) =>
    [0, 1, 2, 3, 4, 5]
      .map((index) =>
        shape(
          puff([index * 210 - 40 + shift, y + (index % 2) * 26], 150, 74, 9, index * 20),
          gradient(far('#fff6fb', sky, distance), far('#d9b8e6', sky, distance)),
        ),
      )
      .join('') + box([0, y + 30], 1000, 720 - y, far('#d9b8e6', sky, distance));
  return bank(520, 0.6, 40) + bank(590, 0.38, -50) + bank(660, 0.16, 20);
};

const sea: Landscape = (sky) => {
  // Reflections lie under the sun or moon. With it at 640, the first strip runs from 580 to 690
  // and the last from 562 to 742.
  const [x] = sky.lightAt;
  return [
    box([0, 500], 1000, 220, gradient(far('#3fa3c4', sky, 0.45), far('#2b6c9c', sky, 0.2))),
    [514, 530, 548, 570, 596, 626]
      .map((y, index) =>
        box(
          [x - 60 + (index % 2) * 22 - index * 8, y],
          110 + index * 14,
          6,
          lit(sky.low, 0.6),
          3,
          'opacity=".55"',
        ),
      )
      .join(''),
    shape('M-20 500Q60 440 150 470T290 500ZM760 500Q850 430 930 462T1020 480V500Z', far('#6a6aa8', sky, 0.5)),
    shape('M-20 720V650Q240 600 480 660T1020 640V720Z', far('#f0c48a', sky, 0.24)),
  ].join('');
};

const forest: Landscape = (sky) => {
  const row = (y: number, distance: number, color: string, size: number, shift: number) =>
    Array.from({ length: 8 }, (_, index) => {
      const x = index * 145 - 20 + shift;
      // Uneven treetops without chance: the offsets are 0, 53, 46, 39, 32, 25, 18 and 11.
      const top = y + ((index * 53) % 60);
      return (
        box([x - 7, top], 14, 720 - top, far('#6a4a4a', sky, distance)) +
        shape(
          puff([x, top], size, size * 0.9, 9, index * 25),
          gradient(far(lit(color, 0.2), sky, distance), far(color, sky, distance)),
        )
      );
    }).join('');
  return (
    row(420, 0.62, '#5a9a86', 92, 0) +
    row(510, 0.36, '#3f8a72', 96, 66) +
    row(610, 0.14, '#2c6c62', 98, 10) +
    box([0, 660], 1000, 60, far('#2c6c62', sky, 0.14))
  );
};

export const LANDSCAPES = { mountains, city, clouds, sea, forest } as const;
