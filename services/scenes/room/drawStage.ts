/*
 * Draws a stage with curtains and returns it as a `Room`, so that it can stand in for the result
 * of `drawRoom`. The backdrop is stacked from the back wall through the curtains and the valance
 * to the floor and the pools of light. The twinkling footlights make up the furniture.
 */
import { lit, shaded } from '../svg/colors';
import { twinkle } from '../svg/motion';
import { glow, gradient } from '../svg/paints';
import { box, ellipse, line, shape } from '../svg/shapes';
import type { Room } from './drawRoom';

const CURTAIN = '#a8325e';

function drawCurtain(side: -1 | 1): string {
  // Mirrors the curtain by measuring from the middle: a distance of 520 is -20 on the left and
  // 1020 on the right, just outside the picture.
  const x = (distance: number) => 500 + side * distance;
  const folds = [470, 430, 390, 356, 326].map((distance, index) =>
    line(
      `M${x(distance)} 40Q${x(distance - 14)} 380 ${x(distance + 10 + index * 6)} 690`,
      shaded(CURTAIN, 0.3),
      9,
      'opacity=".55"',
    ),
  );
  // The cloth is drawn in to 392 at a height of 470, where the cord and its knob at 398 hold it,
  // so these have to change together.
  return [
    shape(
      `M${x(520)} 0H${x(250)}Q${x(272)} 330 ${x(392)} 470 ${x(330)} 560 ${x(322)} 716H${x(520)}Z`,
      gradient(lit(CURTAIN, 0.12), shaded(CURTAIN, 0.3)),
    ),
    ...folds,
    line(`M${x(398)} 462Q${x(440)} 490 ${x(520)} 476`, '#fbd36a', 13),
    ellipse([x(398), 474], 11, 15, '#fbd36a'),
  ].join('');
}

/** All performances take place here, not in the player's own room. */
export function drawStage(): Room {
  const lamps = [150, 290, 430, 570, 710, 850];
  // The floor starts at 690 and comes after the curtains, whose hems reach 716, so it hides them.
  return {
    backdrop: [
      box([0, 0], 1000, 720, gradient('#1f1740', '#5a3a86')),
      ellipse([500, 460], 420, 330, glow('#d98ae0', 0.5)),
      drawCurtain(-1),
      drawCurtain(1),
      shape(
        'M-10-10H1010V96Q930 150 850 96 765 150 675 96 590 150 500 96 410 150 325 96 235 150 150 96 70 150-10 96Z',
        gradient(shaded(CURTAIN, 0.2), CURTAIN),
      ),
      line(
        'M-10 96Q70 150 150 96 235 150 325 96 410 150 500 96 590 150 675 96 765 150 850 96 930 150 1010 96',
        '#fbd36a',
        7,
      ),
      box([0, 690], 1000, 310, gradient('#b5766a', '#5a2f52')),
      line(
        [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]
          .map((index) => `M${index * 100} 690L${500 + (index * 100 - 500) * 1.9} 1000`)
          .join(''),
        '#4a2648',
        2.4,
        'opacity=".5"',
      ),
      ellipse([500, 836], 360, 74, glow('#fff0c8', 0.85)),
      ellipse([500, 90], 330, 800, glow('#fff0c8', 0.34)),
    ].join(''),
    furniture: [
      ...lamps.map((x, index) =>
        twinkle(
          1.8,
          ellipse([x, 888], 44, 34, glow('#ffe9a8', 0.8)) + ellipse([x, 892], 13, 8, '#fff6dc'),
          index * 0.5,
        ),
      ),
    ].join(''),
  };
}
