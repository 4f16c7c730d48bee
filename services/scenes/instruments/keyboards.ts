import { lit, shaded } from '../svg/colors';
import { gradient } from '../svg/paints';
import { box, ellipse, line, shape } from '../svg/shapes';

// Instruments are seen from the side and slightly from above. The player sits on the left, so the row of keys
// leads away from the viewer. Its near end is at x 0, and the floor at y 0.

/** How far up and to the right the far side of an instrument is. */
const AWAY = { x: 50, y: -36 };

/** A row of keys, whose near left corner is at `x` `y`. */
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

const drawScore = (x: number, y: number, frame: string) =>
  shape(`M${x} ${y}l46-33v-62l-46 33Z`, frame) +
  shape(`M${x + 4} ${y - 8}l38-27v-50l-38 27Z`, '#fffaf0') +
  line(`M${x + 9} ${y - 22}l28-20M${x + 9} ${y - 34}l28-20M${x + 9} ${y - 46}l28-20`, '#8f7cc4', 1.8);

/** Seen from further above than the others, so that keys and hands are visible: without them, it looks like a desk. */
export function drawGrandPiano(): string {
  const coat = '#46386e';
  const keys = { length: 74, awayX: 66, awayY: -62, count: 16 };
  const edge = (index: number) =>
    `${-44 + (keys.awayX * index) / keys.count} ${-248 + (keys.awayY * index) / keys.count}`;
  const inner = Array.from({ length: keys.count - 1 }, (_, index) => index + 1);
  return [
    line('M336-60V-250M112-60V-250', shaded(coat, 0.45), 12),
    // The lid is open on the far side.
    shape(
      'M112-322L126-486C214-500 286-488 318-430 336-396 350-360 372-322Z',
      gradient('#8372bd', '#42346b', 'slant'),
    ),
    line('M136-476C214-488 276-476 306-424 324-392 336-362 352-334', '#b3a3e4', 3, 'opacity=".8"'),
    shape('M40-252H196C254-252 282-290 362-298L372-322H102Z', gradient('#f2cc85', '#b5773f')),
    line('M66-272H214M78-282H262M90-292H288M98-302H326M104-312H362', '#fff0cc', 1.8, 'opacity=".85"'),
    line('M236-272L300-446', '#e0b566', 4),
    shape(`M-52-252h12l${keys.awayX} ${keys.awayY}h-12Z`, '#5a4a8a'),
    shape(`M-44-248h${keys.length}l${keys.awayX} ${keys.awayY}h${-keys.length}Z`, '#fffaf0'),
    line(inner.map((index) => `M${edge(index)}h${keys.length}`).join(''), '#b9a8cb', 1),
    line(
      inner
        .filter((index) => ![3, 7].includes(index % 7))
        .map((index) => `M${edge(index)}m30 0h${keys.length - 34}`)
        .join(''),
      '#2c2338',
      2.6,
    ),
    shape('M28-248L94-310H108L44-250Z', shaded(coat, 0.1)),
    drawScore(66, -272, '#5a4a8a'),
    shape(
      'M-52-250H196C262-250 280-288 358-296Q374-298 374-284V-262Q374-250 360-248C290-240 270-196 196-196H-40Q-54-196-54-210Z',
      gradient(lit(coat, 0.24), shaded(coat, 0.2)),
    ),
    line('M-36-214H196C262-214 284-252 352-262', '#a08ed6', 2.6, 'opacity=".6"'),
    line('M12-30V-194M250-30V-208', shaded(coat, 0.22), 15),
    [12, 250].map((x) => ellipse([x, -8], 8, 8, '#e0b566')).join(''),
    line('M112-36V-194M96-36H118', '#e0b566', 5),
  ].join('');
}

/** As the player sees it. Its few large keys can still be told apart in a small badge. */
export const drawPianoFront = (): string =>
  [
    line('M-92-10V-60M92-10V-60', '#35295a', 18),
    shape(
      'M-112-120V-206C-108-256-34-264 12-240 62-214 64-184 112-176V-120Z',
      gradient('#8372bd', '#4d3f80', 'slant'),
      'stroke="#35295a" stroke-width="4" stroke-linejoin="round"',
    ),
    line('M-98-198C-92-240-34-248 6-226 46-204 54-180 92-170', '#b3a3e4', 4, 'opacity=".8"'),
    shape('M-102-120V-142H102V-120Z', gradient('#f2cc85', '#b5773f')),
    box([-40, -186], 80, 58, '#fffaf0', 5, 'stroke="#35295a" stroke-width="3"'),
    line('M-28-170H28M-28-156H28M-28-142H6', '#8f7cc4', 4),
    box([-124, -128], 248, 76, gradient('#6a59a4', '#35295a'), 10, 'stroke="#35295a" stroke-width="4"'),
    drawRow(-106, -116, 212, 46, 'top', 26.5),
  ].join('');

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

const OAK = '#9a5f3c';

/** An organ pipe, whose tip is at `x` `foot`. */
function drawPipe(x: number, foot: number, height: number, width: number): string {
  const half = width / 2;
  const mouth = foot - width * 1.5;
  return [
    shape(`M${x - half} ${mouth}H${x + half}L${x} ${foot}Z`, '#c99a4c'),
    box([x - half, foot - height], width, height - width * 1.4, gradient('#fff2cf', '#d09a45', 'across'), 2),
    shape(
      `M${x - half * 0.6} ${mouth - half}Q${x} ${mouth - width * 1.2} ${x + half * 0.6} ${mouth - half}V${mouth - 2}H${x - half * 0.6}Z`,
      '#6b4226',
    ),
  ].join('');
}

/** Three pipes in a part of the case that ends in a cornice. The middle of its sill is at `x` `y`. */
function drawPipeTower(x: number, y: number, height: number, isMiddle: boolean): string {
  const top = y - height;
  const tall = height - 16;
  return [
    box([x - 38, top], 76, height, shaded(OAK, 0.5)),
    [-23, 0, 23]
      .map((offset) => drawPipe(x + offset, y, (offset === 0) === isMiddle ? tall : tall - 26, 20))
      .join(''),
    shape(
      `M${x - 44} ${top + 6}V${top - 8}Q${x} ${top - (isMiddle ? 46 : 26)} ${x + 44} ${top - 8}V${top + 6}Z`,
      gradient(lit(OAK, 0.4), OAK),
    ),
    line(`M${x - 42} ${top + 4}H${x + 42}`, '#f2cf86', 4),
  ].join('');
}

export function drawOrgan(): string {
  return [
    drawPipeTower(160, -142, 316, false) + drawPipeTower(300, -142, 316, false),
    drawPipeTower(230, -142, 390, true),
    box([114, -150], 232, 150, gradient(lit(OAK, 0.16), shaded(OAK, 0.26)), 4),
    box([108, -154], 244, 16, gradient(lit(OAK, 0.42), OAK), 4),
    [130, 202, 274]
      .map((x) => box([x, -122], 56, 90, shaded(OAK, 0.2), 6, 'stroke="#c98f5c" stroke-width="3"'))
      .join(''),
    box([108, -16], 244, 16, shaded(OAK, 0.3), 3),
    shape('M34-250L84-286H124V-200H34Z', shaded(OAK, 0.1)),
    shape('M26-274L76-310H124V-270L34-250Z', lit(OAK, 0.06)),
    shape('M64-198H124V-152Q112-188 64-198Z', shaded(OAK, 0.34)),
    drawManual(-4, -250),
    shape('M22-272h42v10h-42Z', shaded(OAK, 0.3)) + drawManual(24, -274),
    [0, 1, 2].map((index) => ellipse([84 + index * 13, -288 - index * 9], 4.4, 4.4, '#fffaf0')).join(''),
    shape('M-10-246H124V-196H4Q-10-200-10-210Z', gradient(lit(OAK, 0.1), shaded(OAK, 0.3))),
    line('M6-12H84M12-24H84', lit(OAK, 0.3), 6),
  ].join('');
}

/** As the player sees it, with pipes and keys that are large enough for a small badge. */
export const drawOrganFront = (): string =>
  [
    shape('M-116-80V-190Q-60-196 0-262 60-196 116-190V-80Z', shaded(OAK, 0.5)),
    [104, 120, 142, 164, 142, 120, 104]
      .map((height, index) => drawPipe(-90 + index * 30, -84, height - 8, 27))
      .join(''),
    line('M-118-194Q-60-198 0-264 60-198 118-194', OAK, 15) +
      line('M-118-198Q-60-202 0-268 60-202 118-198', lit(OAK, 0.4), 4),
    box(
      [-126, -90],
      252,
      92,
      gradient(lit(OAK, 0.16), shaded(OAK, 0.2)),
      8,
      `stroke="${shaded(OAK, 0.46)}" stroke-width="4"`,
    ),
    drawRow(-80, -80, 160, 28, 'top', 20) + drawRow(-92, -46, 184, 32, 'top', 20.5),
    [-106, 106].map((x) => ellipse([x, -66], 7, 7, '#fff2cf')).join(''),
  ].join('');

/** A row of keys from left to right. The black keys start at the `back`. */
function drawRow(
  x: number,
  y: number,
  width: number,
  depth: number,
  back: 'top' | 'bottom',
  keyWidth = 10,
): string {
  const count = Math.round(width / keyWidth);
  const step = width / count;
  const inner = Array.from({ length: count - 1 }, (_, index) => index + 1);
  return [
    box([x, y], width, depth, '#fffaf0', 2),
    line(inner.map((index) => `M${x + index * step} ${y}v${depth}`).join(''), '#cdbfd9', 1),
    inner
      .filter((index) => ![3, 7].includes(index % 7))
      .map((index) =>
        box(
          [x + (index - 0.28) * step, back === 'top' ? y : y + depth * 0.4],
          step * 0.56,
          depth * 0.6,
          '#2c2338',
          1,
        ),
      )
      .join(''),
  ].join('');
}

/** Seen by the player or, from the other side, by the listeners. The middle is at x 0. */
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

/** Centred on 0 0, with the keys on the left and the bellows in the middle. `drawAccordionBass` follows the hand. */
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
