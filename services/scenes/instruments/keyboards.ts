import { lit, shaded } from '../svg/colors';
import { gradient } from '../svg/paints';
import { box, ellipse, line, shape } from '../svg/shapes';

// Seen from the side and a little from above: the player sits left, so the keys lie in a row that leads away
// from the viewer. The near end of the keys is at x 0, the floor at 0.

/** How far up and to the right the far side of an instrument lies. */
const AWAY = { x: 50, y: -36 };

/** One row of keys, its near left corner at `x` `y`. */
function drawManual(x: number, y: number, light = '#fffaf0', dark = '#2c2338'): string {
  const length = 38;
  const count = 14;
  const edge = (index: number) => `${x + (AWAY.x * index) / count} ${y + (AWAY.y * index) / count}`;
  const inner = Array.from({ length: count - 1 }, (_, index) => index + 1);
  return [
    shape(`M${x} ${y}h${length}l${AWAY.x} ${AWAY.y}h${-length}Z`, light),
    line(inner.map((index) => `M${edge(index)}h${length}`).join(''), '#c3b2d2', 0.8),
    line(
      inner
        .filter((index) => ![3, 7].includes(index % 7))
        .map((index) => `M${edge(index)}m16 0h${length - 18}`)
        .join(''),
      dark,
      1.7,
    ),
    shape(`M${x} ${y}h${length}v5h${-length}Z`, '#cdbfd9'),
  ].join('');
}

/** A score on its stand, in front of the player's eyes. */
const drawScore = (x: number, y: number, frame: string) =>
  shape(`M${x} ${y}l46-33v-62l-46 33Z`, frame) +
  shape(`M${x + 4} ${y - 8}l38-27v-50l-38 27Z`, '#fffaf0') +
  line(`M${x + 9} ${y - 22}l28-20M${x + 9} ${y - 34}l28-20M${x + 9} ${y - 46}l28-20`, '#8f7cc4', 1.8);

export function drawGrandPiano(): string {
  const coat = '#46386e';
  return [
    line('M340-60V-230M96-60V-230', shaded(coat, 0.45), 12),
    // The lid stands open on the far side.
    shape('M108-290L118-440C214-450 306-436 372-390L362-290Z', gradient('#7564ac', '#42346b', 'slant')),
    line('M128-430C216-438 302-424 358-384', '#b3a3e4', 3, 'opacity=".8"'),
    shape('M42-254H316L364-290H92Z', gradient('#e9bd72', '#b5773f')),
    line('M70-262H322M82-271H334M94-280H346', '#fff0cc', 1.6, 'opacity=".8"'),
    line('M262-258L296-418', '#e0b566', 4),
    shape('M34-250L84-286H104L54-250Z', '#5a4a8a'),
    drawManual(-4, -250),
    drawScore(52, -254, '#5a4a8a'),
    shape(
      'M-10-246H318C344-246 352-238 350-222L346-206Q344-198 332-198H-2Q-12-198-12-208Z',
      gradient(lit(coat, 0.2), shaded(coat, 0.2)),
    ),
    line('M8-212H328', '#a08ed6', 2.6, 'opacity=".6"'),
    line('M34-30V-196M310-30V-196', shaded(coat, 0.22), 15),
    [34, 310].map((x) => ellipse([x, -8], 8, 8, '#e0b566')).join(''),
    line('M120-36V-196M104-36H126', '#e0b566', 5),
  ].join('');
}

export function drawHarpsichord(): string {
  const coat = '#3f8f8a';
  return [
    line('M338-50V-230M90-50V-230', '#b98238', 8),
    shape('M102-290L110-424H330L352-290Z', gradient('#f6d9a2', '#e8a968', 'slant')),
    // A landscape is painted inside the lid.
    shape('M118-416H322L342-298H110Z', gradient('#f9e6c0', '#f0bf86')),
    shape('M115-356Q162-390 204-360T330-362L342-298H110Z', '#86b7a0') +
      ellipse([270, -386], 13, 13, '#f59a6e'),
    shape('M112-328Q182-350 244-324T336-330L342-298H110Z', '#5b9a8c'),
    shape('M42-254H312L356-290H92Z', gradient('#c9744f', '#8f4a34')),
    line('M70-262H318M82-271H328M94-280H340', '#fff0cc', 1.6, 'opacity=".8"'),
    shape('M34-250L84-286H104L54-250Z', '#f2cf86'),
    drawManual(-4, -250, '#4a3550', '#fff6e6'),
    drawScore(52, -254, '#f2cf86'),
    shape('M-10-246H314L318-194H-10Z', gradient(lit(coat, 0.16), shaded(coat, 0.2))),
    box([48, -236], 252, 32, 'none', 4, 'stroke="#f2cf86" stroke-width="3"'),
    line('M104-220q14-12 28 0t28 0 28 0 28 0 28 0', '#f2cf86', 2.6),
    line('M22-194L16-8M304-194L310-8M18-44H308', '#e8b25e', 9),
  ].join('');
}

export function drawOrgan(): string {
  const oak = '#9a5f3c';
  const pipes = [40, 84, 118, 118, 84, 40].map((rise, index) => {
    const x = 146 + index * 32;
    const top = -420 - rise;
    return (
      box([x - 12, top], 24, -320 - top, gradient('#fff2cf', '#c99a4c', 'across'), 3) +
      shape(`M${x - 12}-338H${x + 12}L${x}-316Z`, '#d8ab5c') +
      shape(`M${x - 7}-364Q${x}-376 ${x + 7}-364V-354H${x - 7}Z`, '#6b4226')
    );
  });
  return [
    ...pipes,
    shape('M128-424Q226-580 324-424L336-424Q226-610 116-424Z', gradient(lit(oak, 0.3), oak)),
    box([120, -324], 216, 324, gradient(lit(oak, 0.12), shaded(oak, 0.24)), 6),
    box([142, -250], 172, 220, shaded(oak, 0.22), 6) + line('M228-242V-38', lit(oak, 0.16), 5),
    shape('M34-250L84-286H124V-200H34Z', shaded(oak, 0.1)),
    shape('M26-274L76-310H124V-270L34-250Z', lit(oak, 0.06)),
    drawManual(-4, -250),
    shape('M22-272h42v10h-42Z', shaded(oak, 0.3)) + drawManual(24, -274),
    [0, 1, 2].map((index) => ellipse([84 + index * 13, -288 - index * 9], 4.4, 4.4, '#fffaf0')).join(''),
    shape('M-10-246H124V-196H4Q-10-200-10-210Z', gradient(lit(oak, 0.1), shaded(oak, 0.3))),
    line('M6-12H84M12-24H84', lit(oak, 0.3), 6),
  ].join('');
}

/** Keys in a row from left to right, `depth` high; black keys start at the `back`. */
function drawRow(x: number, y: number, width: number, depth: number, back: 'top' | 'bottom'): string {
  const count = Math.round(width / 10);
  const step = width / count;
  const inner = Array.from({ length: count - 1 }, (_, index) => index + 1);
  return [
    box([x, y], width, depth, '#fffaf0', 2),
    line(inner.map((index) => `M${x + index * step} ${y}v${depth}`).join(''), '#cdbfd9', 1),
    inner
      .filter((index) => ![3, 7].includes(index % 7))
      .map((index) =>
        box([x + index * step - 2.8, back === 'top' ? y : y + depth * 0.4], 5.6, depth * 0.6, '#2c2338', 1),
      )
      .join(''),
  ].join('');
}

/** Seen by the player, or from the other side by those who listen; the middle is at x 0. */
export function drawStagePiano(side: 'player' | 'listener'): string {
  const isPlayer = side === 'player';
  return [
    line('M-80-8L80-206M80-8L-80-206', '#8f7cc4', 9),
    line('M-98-6H-62M62-6H98', '#8f7cc4', 9),
    shape('M-142-262H142L152-214H-152Z', '#3a3048'),
    isPlayer ? drawRow(-140, -242, 280, 28, 'top') : drawRow(-132, -260, 264, 20, 'bottom'),
    line(isPlayer ? 'M-40-252H40' : 'M-40-228H40', '#65e0d8', 5),
    [-70, -58, 58, 70]
      .map((x, index) => ellipse([x, isPlayer ? -252 : -228], 4, 3, index % 2 ? '#ff99d1' : '#fbd76e'))
      .join(''),
    box([-154, -216], 308, 26, gradient('#e8697b', '#a83f6b'), 6),
  ].join('');
}

/** Around 0 0: the block with the keys left, the pleats in the middle. The other block follows the hand. */
export function drawAccordion(): string {
  const pleats = [-26, -13, 0, 13, 26, 39, 52, 65];
  return [
    pleats
      .map((x) =>
        shape(
          `M${x}-60L${x + 6}-66 ${x + 13}-60V60L${x + 6} 66 ${x} 60Z`,
          gradient('#ffd9a0', '#c96a5a', 'across'),
        ),
      )
      .join(''),
    box([-70, -68], 46, 136, gradient('#f0627a', '#a8325e'), 10),
    box([-66, -60], 20, 120, '#fffaf0', 4),
    line([-48, -36, -24, -12, 0, 12, 24, 36, 48].map((y) => `M-66 ${y}h20`).join(''), '#cdbfd9', 1.4),
    [-42, -30, -6, 6, 18, 42].map((y) => box([-56, y - 2.4], 10, 5, '#2c2338', 1)).join(''),
    line('M-36-46V46M-30-46V46', '#fbd76e', 2.4),
  ].join('');
}

export function drawAccordionBass(): string {
  const buttons = [-36, -18, 0, 18, 36].flatMap((y) => [
    ellipse([2, y], 3.2, 3.2, '#fffaf0'),
    ellipse([13, y + 6], 3.2, 3.2, '#fffaf0'),
  ]);
  return (
    box([-16, -68], 38, 136, gradient('#f0627a', '#a8325e'), 10) +
    buttons.join('') +
    line('M-9-52V52', '#fbd76e', 2.4)
  );
}
