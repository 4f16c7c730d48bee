import { lit, shaded } from '../svg/colors';
import { gradient } from '../svg/paints';
import { box, ellipse, line, shape } from '../svg/shapes';

// Seen from the side a little from above: the player sits left, the keys begin at x 0, the floor is at 0.

/** A strip of keys that tilts towards the viewer, its near edge at `y`. */
function drawKeys(x: number, y: number, width: number, light = '#fffaf0', dark = '#2c2338'): string {
  const count = Math.round(width / 8);
  const lean = 12;
  const at = (index: number) => x + (width * index) / count;
  return [
    shape(`M${x} ${y}H${x + width}L${x + width + lean} ${y - 13}H${x + lean}Z`, light),
    line(
      Array.from({ length: count - 1 }, (_, index) => `M${at(index + 1)} ${y}l${lean}-13`).join(''),
      '#cdbfd9',
      1,
    ),
    Array.from({ length: count - 1 }, (_, index) => index)
      .filter((index) => ![2, 6].includes(index % 7))
      .map((index) => shape(`M${at(index + 1) + 2} ${y - 5}h4l7-8h-4Z`, dark))
      .join(''),
  ].join('');
}

export function drawGrandPiano(): string {
  const coat = '#3b2f5c';
  return [
    // The lid stands open behind the strings.
    shape('M54-276L66-420C150-432 250-420 316-372L300-270Z', gradient('#5a4a86', '#352a54', 'slant')),
    line('M76-410C160-420 246-408 304-368', '#8f7cc4', 3, 'opacity=".8"'),
    line('M250-276L236-392', '#c9a25a', 4),
    shape('M40-276H306L300-262H40Z', '#c9a25a'),
    line('M50-30V-214M288-30V-214M180-26V-214', shaded(coat, 0.3), 15),
    [50, 180, 288].map((x) => ellipse([x, -8], 8, 8, '#c9a25a')).join(''),
    line('M120-40V-206M120-40H134', '#c9a25a', 5),
    shape(
      'M-10-262H300C322-262 328-250 326-232L322-212Q320-204 308-204H-4Q-12-204-12-212Z',
      gradient(lit(coat, 0.14), shaded(coat, 0.24)),
    ),
    line('M4-220H300', '#7b68ad', 2.6, 'opacity=".6"'),
    shape('M40-276H310V-258H40Z', gradient('#4b3d74', '#352a54')),
    drawKeys(-10, -246, 62),
    box([-14, -246], 68, 8, '#4b3d74', 3),
  ].join('');
}

export function drawHarpsichord(): string {
  const coat = '#3f8f8a';
  return [
    shape('M50-268L58-400H262L292-268Z', gradient('#f6d9a2', '#e8a968', 'slant')),
    shape('M66-392H254L280-276H58Z', gradient('#f9e6c0', '#f0bf86')),
    // A painted landscape inside the lid.
    shape('M63-330Q110-366 150-334T258-340L280-276H58Z', '#86b7a0') + ellipse([206, -362], 13, 13, '#f59a6e'),
    shape('M61-304Q130-326 190-300T272-306L280-276H58Z', '#5b9a8c'),
    line('M20-206L14-8M120-206V-8M286-206L292-8', '#e8b25e', 9),
    line('M14-44H290', '#e8b25e', 5),
    shape('M-10-262H296L300-206H-10Z', gradient(lit(coat, 0.16), shaded(coat, 0.2))),
    box([64, -252], 222, 36, 'none', 4, 'stroke="#f2cf86" stroke-width="3"'),
    line('M120-234q14-12 28 0t28 0 28 0 28 0', '#f2cf86', 2.6),
    shape('M44-272H292V-258H44Z', '#f2cf86'),
    drawKeys(-10, -246, 58, '#3a2a40', '#fff6e6'),
    box([-14, -246], 64, 8, '#f2cf86', 3),
  ].join('');
}

export function drawOrgan(): string {
  const oak = '#9a5f3c';
  const pipes = [40, 84, 118, 118, 84, 40].map((rise, index) => {
    const x = 96 + index * 32;
    const top = -400 - rise;
    return (
      box([x - 12, top], 24, -300 - top, gradient('#fff2cf', '#c99a4c', 'across'), 3) +
      shape(`M${x - 12} -318H${x + 12}L${x} -296Z`, '#d8ab5c') +
      shape(`M${x - 7} -344Q${x} -356 ${x + 7} -344V-334H${x - 7}Z`, '#6b4226')
    );
  });
  return [
    ...pipes,
    shape('M78-404Q176-560 274-404L286-404Q176-590 66-404Z', gradient(lit(oak, 0.3), oak)),
    box([74, -304], 212, 304, gradient(lit(oak, 0.12), shaded(oak, 0.24)), 6),
    box([94, -230], 172, 200, shaded(oak, 0.22), 6) + line('M180-222V-38', lit(oak, 0.16), 5),
    shape('M-10-262H76V-204H4Q-10-206-10-216Z', gradient(oak, shaded(oak, 0.3))),
    shape('M8-290H76V-258H8Z', shaded(oak, 0.2)),
    drawKeys(-12, -246, 78) + drawKeys(6, -274, 62),
    box([-16, -246], 92, 7, lit(oak, 0.2), 3) + box([4, -274], 72, 6, lit(oak, 0.2), 3),
    [20, 34, 48, 62].map((x) => ellipse([x + 6, -298], 4, 4, '#fffaf0')).join(''),
    line('M2-12H66M8-22H66', lit(oak, 0.3), 5),
  ].join('');
}

export function drawStagePiano(): string {
  return [
    line('M30-8L170-206M170-8L30-206', '#2c2338', 9),
    line('M12-6H48M152-6H188', '#2c2338', 9),
    shape('M-14-248H216L230-264V-236L216-214H-14Z', gradient('#e8697b', '#a83f6b')),
    shape('M-4-250H214L236-276H20Z', '#3a3048'),
    drawKeys(-6, -248, 214),
    line('M96-271H130', '#65e0d8', 4) +
      ellipse([150, -271], 3, 2.4, '#fbd76e') +
      ellipse([164, -271], 3, 2.4, '#ff99d1'),
  ].join('');
}

/** Around 0 0: the block with the keys left, the pleats in the middle. The other block follows the hand. */
export function drawAccordion(): string {
  const pleats = [-26, -13, 0, 13, 26, 39, 52];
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
