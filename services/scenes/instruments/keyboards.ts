import { lit, shaded } from '../svg/colors';
import { gradient } from '../svg/paints';
import { box, ellipse, line, shape } from '../svg/shapes';

// Seen from the side a little from above: the player sits left, the keys begin at x 0, the floor is at 0.

/** A strip of keys that tilts towards the viewer, its near edge at `y`. */
function drawKeys(x: number, y: number, width: number, light = '#fffaf0', dark = '#2c2338'): string {
  const count = Math.round(width / 9);
  const [lean, depth] = [17, 20];
  const at = (index: number) => x + (width * index) / count;
  const inner = Array.from({ length: count - 1 }, (_, index) => index);
  return [
    shape(`M${x} ${y}H${x + width}L${x + width + lean} ${y - depth}H${x + lean}Z`, light),
    line(inner.map((index) => `M${at(index + 1)} ${y}l${lean}-${depth}`).join(''), '#cdbfd9', 1),
    inner
      .filter((index) => ![2, 6].includes(index % 7))
      .map((index) => shape(`M${at(index + 1) + 4.4} ${y - 8}h5l10-12h-5Z`, dark))
      .join(''),
  ].join('');
}

const keyFrame = (x: number, y: number, width: number, color: string) =>
  box([x - 5, y], width + 10, 9, color, 3);

export function drawGrandPiano(): string {
  const coat = '#3b2f5c';
  return [
    // The lid stands open behind the strings.
    shape('M96-284L104-432C200-442 282-430 342-386L326-280Z', gradient('#6a5a9c', '#3b2f60', 'slant')),
    line('M114-422C204-430 274-418 328-380', '#a08ed6', 3, 'opacity=".8"'),
    line('M276-284L262-404', '#d9ae62', 4),
    shape('M84-290H332L326-268H84Z', '#d9ae62'),
    line('M62-30V-214M310-30V-214M196-26V-214', shaded(coat, 0.3), 15),
    [62, 196, 310].map((x) => ellipse([x, -8], 8, 8, '#d9ae62')).join(''),
    line('M130-40V-206M130-40H144', '#d9ae62', 5),
    shape(
      'M-10-258H322C346-258 352-246 350-230L346-210Q344-202 332-202H-2Q-12-202-12-212Z',
      gradient(lit(coat, 0.16), shaded(coat, 0.24)),
    ),
    line('M10-216H326', '#8f7cc4', 2.6, 'opacity=".6"'),
    shape('M96-286H334V-256H96Z', gradient('#54457f', '#3b2f60')),
    shape('M112-330L166-334 172-290H118Z', '#fffaf0') +
      line('M122-318L158-321M124-308L160-311M126-298L162-301', '#8f7cc4', 2),
    drawKeys(-6, -250, 94),
    keyFrame(-6, -250, 94, '#54457f'),
  ].join('');
}

export function drawHarpsichord(): string {
  const coat = '#3f8f8a';
  return [
    shape('M88-278L96-416H290L318-278Z', gradient('#f6d9a2', '#e8a968', 'slant')),
    // A landscape is painted inside the lid.
    shape('M104-408H282L306-286H96Z', gradient('#f9e6c0', '#f0bf86')),
    shape('M101-346Q148-380 188-350T290-352L306-286H96Z', '#86b7a0') +
      ellipse([240, -376], 13, 13, '#f59a6e'),
    shape('M99-318Q168-340 228-314T300-320L306-286H96Z', '#5b9a8c'),
    line('M26-200L20-8M150-200V-8M312-200L318-8', '#e8b25e', 9),
    line('M22-44H316', '#e8b25e', 5),
    shape('M-10-258H322L326-200H-10Z', gradient(lit(coat, 0.16), shaded(coat, 0.2))),
    box([104, -246], 206, 34, 'none', 4, 'stroke="#f2cf86" stroke-width="3"'),
    line('M150-229q14-12 28 0t28 0 28 0 28 0', '#f2cf86', 2.6),
    shape('M90-284H320V-256H90Z', '#f2cf86'),
    drawKeys(-6, -250, 90, '#3a2a40', '#fff6e6'),
    keyFrame(-6, -250, 90, '#f2cf86'),
  ].join('');
}

export function drawOrgan(): string {
  const oak = '#9a5f3c';
  const pipes = [40, 84, 118, 118, 84, 40].map((rise, index) => {
    const x = 134 + index * 32;
    const top = -400 - rise;
    return (
      box([x - 12, top], 24, -300 - top, gradient('#fff2cf', '#c99a4c', 'across'), 3) +
      shape(`M${x - 12}-318H${x + 12}L${x}-296Z`, '#d8ab5c') +
      shape(`M${x - 7}-344Q${x}-356 ${x + 7}-344V-334H${x - 7}Z`, '#6b4226')
    );
  });
  return [
    ...pipes,
    shape('M116-404Q214-560 312-404L324-404Q214-590 104-404Z', gradient(lit(oak, 0.3), oak)),
    box([108, -304], 216, 304, gradient(lit(oak, 0.12), shaded(oak, 0.24)), 6),
    box([130, -230], 172, 200, shaded(oak, 0.22), 6) + line('M216-222V-38', lit(oak, 0.16), 5),
    shape('M-10-258H112V-200H4Q-10-204-10-214Z', gradient(oak, shaded(oak, 0.3))),
    shape('M18-292H112V-258H18Z', shaded(oak, 0.2)),
    drawKeys(18, -280, 82) + keyFrame(18, -280, 82, lit(oak, 0.2)),
    drawKeys(-6, -250, 100) + keyFrame(-6, -250, 100, lit(oak, 0.2)),
    [0, 1, 2, 3].map((index) => ellipse([52 + index * 16, -310], 4.4, 4.4, '#fffaf0')).join(''),
    line('M6-12H84M12-24H84', lit(oak, 0.3), 6),
  ].join('');
}

export function drawStagePiano(): string {
  return [
    line('M30-8L180-206M180-8L30-206', '#8f7cc4', 9),
    line('M12-6H48M162-6H198', '#8f7cc4', 9),
    shape('M-14-252H216L238-280V-236L216-206H-14Z', gradient('#e8697b', '#a83f6b')),
    shape('M-6-252H216L240-284H18Z', '#3a3048'),
    drawKeys(-4, -252, 212),
    line('M112-279H146', '#65e0d8', 4) +
      ellipse([168, -279], 3, 2.4, '#fbd76e') +
      ellipse([182, -279], 3, 2.4, '#ff99d1'),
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
