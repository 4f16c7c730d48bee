/*
 * Composes the larger illustrations as strings of SVG content, without the surrounding svg
 * element. Most are layered from back to front: a ground disc, then people or objects, then loose
 * notes and sparkles, so the order of the entries decides what covers what. People are often
 * clipped to the ground, and the clip must then use the same middle and radius as the disc. Clip
 * ids are fixed strings, so each clip needs an id of its own within a document.
 */
import { lit, mix } from '../scenes/svg/colors';
import { glow, gradient } from '../scenes/svg/paints';
import { ellipse, line, type Point, place, shape } from '../scenes/svg/shapes';
import { drawBouquet, drawFirework } from './items';
import {
  BOLT,
  circle,
  deep,
  disc,
  drawFlame,
  drawSparkles,
  HEART,
  INK,
  NOTE,
  roundedBox,
  SPARKLE,
  shadowBelow,
  solid,
  star,
} from './motifs';
import { CAST, drawBust, drawFigure } from './people';
import { drawBell, drawHeadphones, drawMicrophone } from './signs';

/** A soft disc behind people. The picture stays transparent around it, to suit light and dark pages. */
const drawGround = (color: string, x = 100, y = 100, radius = 92) =>
  shape(circle([x, y], radius), gradient(mix(color, '#ffffff', 0.55), color, 'slant'));

/**
 * The outline is read in the coordinates of the content, so both must be written for the same
 * origin. A repeated id in one document would make `url(#id)` point at another clip's outline.
 */
const clipped = (id: string, outline: string, content: string) =>
  `<clipPath id="${id}"><path d="${outline}"/></clipPath><g clip-path="url(#${id})">${content}</g>`;

/** Clips people to the disc at its bottom, but lets them rise above its top. */
const inDisc = (id: string, content: string, x = 100, y = 100, radius = 92) =>
  clipped(
    id,
    `M${x - radius - 40}-60H${x + radius + 40}V${y}H${x + radius}A${radius} ${radius} 0 0 1 ${x - radius} ${y}H${x - radius - 40}Z`,
    content,
  );

/**
 * Tilts alternate by position in the list: the first note leans by -10, the second by 10. Adding a
 * note in front flips the others.
 */
const drawNotes = (notes: readonly (readonly [x: number, y: number, size: number, color: string])[]) =>
  notes
    .map(([x, y, size, color], index) => place([x, y], solid(NOTE, color, 3), index % 2 ? 10 : -10, size))
    .join('');

/**
 * The point is the top left corner of the box. The tail hangs 20 below it, so a bubble needs
 * height + 20 of room.
 */
export function drawBubble(
  [x, y]: Point,
  width: number,
  height: number,
  color: string,
  isLeft: boolean,
): string {
  // For a box at 14 22 that is 118 by 78, the left tail starts at 32 94, has its tip at 18 120 and
  // returns at 58 96. Both ends lie inside the box, so no gap shows at the joint.
  const tail = isLeft
    ? `M${x + 18} ${y + height - 6}L${x + 4} ${y + height + 20} ${x + 44} ${y + height - 4}Z`
    : `M${x + width - 18} ${y + height - 6}L${x + width - 4} ${y + height + 20} ${x + width - 44} ${y + height - 4}Z`;
  // The tail is drawn twice. The box covers the top of the outlined tail, and the plain tail then
  // paints over the box's outline where the two meet, so they look like one shape.
  return (
    solid(tail, color, 2.4) + solid(roundedBox([x, y], width, height, 20), color, 2.4) + shape(tail, color)
  );
}

export function drawFriends(): string {
  // The 150 given to inDisc matches the ground's x. The clip is then open from x 18 to 282 above y
  // 100, and below that it follows the disc between 58 and 242. CAST.ana comes last and largest,
  // in front of the other two.
  return [
    drawGround(INK.lilac, 150, 100, 92),
    inDisc(
      'friends',
      drawBust(CAST.ben, [212, 146], 0.62) +
        drawBust(CAST.cleo, [88, 146], 0.62) +
        drawBust(CAST.ana, [150, 166], 0.72),
      150,
    ),
    drawNotes([
      [32, 48, 0.4, INK.rose],
      [270, 44, 0.44, INK.blue],
      [252, 168, 0.3, INK.gold],
    ]),
    drawSparkles(
      [
        [56, 20, 0.36],
        [244, 16, 0.3],
      ],
      INK.gold,
    ),
  ].join('');
}

/**
 * Drawn around 0 0 at 100 by 68, so that callers can turn and scale it about its middle. The flap
 * goes over the fold lines, and the seal over the flap's tip.
 */
function drawEnvelope(color: string, seal: string = INK.rose): string {
  return [
    solid(roundedBox([-50, -34], 100, 68, 8), color, 2.4),
    line('M-48 30L-12-2M48 30L12-2', deep(color, 0.24), 2.4),
    solid('M-48-32Q0 22 48-32Q46-34 42-34H-42Q-46-34-48-32Z', lit(color, 0.5), 2.4),
    place([0, 2], disc([0, 0], 13, seal, 2) + shape(HEART, '#ffffff', 'transform="scale(.17)"')),
  ].join('');
}

export function drawInviteFriend(): string {
  // The envelope stays outside inDisc, so the edge of the disc doesn't cut it.
  return [
    drawGround(INK.sky),
    inDisc('invite', drawBust(CAST.ana, [84, 150], 0.74)),
    place([146, 138], drawEnvelope(INK.paper), -10, 0.86),
    drawSparkles(
      [
        [172, 46, 0.5],
        [34, 34, 0.36],
      ],
      INK.gold,
    ),
  ].join('');
}

export function drawMail(): string {
  // The order is the stacking order: small letters at the edges first, the large one last. At size
  // 1.36 that one is 136 wide and spans x 132 to 268, over the inner ends of its neighbors.
  const letters: readonly (readonly [x: number, y: number, turn: number, size: number, color: string])[] = [
    [62, 52, -16, 0.62, INK.blossom],
    [334, 46, 14, 0.6, INK.mist],
    [36, 140, 10, 0.5, INK.sand],
    [366, 138, -12, 0.54, INK.lilac],
    [130, 96, 8, 0.9, INK.mist],
    [272, 98, -9, 0.9, INK.blossom],
    [200, 96, 0, 1.36, INK.paper],
  ];
  // The dotted trail is drawn before the letters and so passes behind them.
  return [
    ellipse([200, 95], 200, 95, glow(INK.lilac, 0.7)),
    line('M-10 170Q60 120 130 150T270 140 410 60', INK.violet, 3, 'stroke-dasharray="2 12" opacity=".5"'),
    letters.map(([x, y, turn, size, color]) => place([x, y], drawEnvelope(color), turn, size)).join(''),
    drawSparkles(
      [
        [92, 24, 0.4],
        [302, 20, 0.5],
        [212, 170, 0.3],
      ],
      INK.gold,
    ),
  ].join('');
}

export function drawContactBook(): string {
  // The tabs come before the cover, which hides their left 8 units (150 to 158) and makes them
  // seem to stick out from the pages. The same circle serves as the portrait's background and as
  // its clip, so the bust ends exactly at the rim.
  return [
    shadowBelow(186, 62),
    [56, 90, 124]
      .map((y, index) =>
        solid(roundedBox([150, y - 12], 24, 24, 6), [INK.rose, INK.gold, INK.blue][index] ?? INK.rose, 2),
      )
      .join(''),
    solid(roundedBox([34, 18], 124, 164, 14), INK.violet, 3),
    shape(roundedBox([52, 28], 96, 144, 8), INK.paper),
    clipped(
      'contact',
      circle([100, 84], 38),
      shape(circle([100, 84], 38), INK.sky) + drawBust(CAST.ben, [100, 106], 0.34),
    ),
    line('M72 142H128', INK.lilac, 8),
    line('M82 158H118', INK.blossom, 7),
    line('M34 46H46M34 74H46M34 126H46M34 154H46', INK.paper, 6),
  ].join('');
}

export function drawAvatarMaker(): string {
  // The four dots step 5 to the right and 30 down, from 24 56 to 39 146. The stick and its star
  // share one place call, so they turn by 34 as one piece.
  return [
    drawGround(INK.blossom),
    inDisc('maker', drawBust(CAST.cleo, [100, 152], 0.78)),
    [INK.gold, INK.rose, INK.blue, INK.leaf]
      .map((color, index) => disc([24 + index * 5, 56 + index * 30], 11, color, 2))
      .join(''),
    place([162, 140], line('M0 40V-18', INK.plum, 9) + solid(star(5, 24, 11), INK.gold), 34, 1),
    drawSparkles(
      [
        [170, 60, 0.5],
        [150, 28, 0.3],
      ],
      INK.gold,
    ),
  ].join('');
}

export function drawPractice(instrument: string, who: keyof typeof CAST, ground: string): string {
  // The figure isn't clipped, so an instrument may reach past the disc. It is placed at y 186,
  // close to the shadow's 188; move the two together.
  return [
    drawGround(ground),
    shadowBelow(188, 44),
    drawFigure(CAST[who], [100, 186], 0.295, instrument),
    drawNotes([
      [30, 66, 0.4, INK.blue],
      [168, 50, 0.46, INK.rose],
      [176, 112, 0.32, INK.gold],
    ]),
  ].join('');
}

export function drawConversation(): string {
  // The first bubble's tail ends at x 58 and the second bubble starts at x 72, so the second one,
  // drawn later, leaves the tail visible.
  return [
    drawBubble([14, 22], 118, 78, INK.blue, true),
    place([74, 60], shape(NOTE, '#ffffff'), 0, 0.56),
    drawBubble([72, 96], 116, 72, INK.rose, false),
    place([130, 134], shape(HEART, '#ffffff'), 0, 0.44),
  ].join('');
}

export function drawSaxWithChat(): string {
  // The ground and the figure sit right of the middle to make room for the bubble, whose tail has
  // its tip at 76 84, on the figure's side. The three dots are centered on the bubble's middle at
  // 43 39.
  return [
    drawGround(INK.gold, 110, 100, 88),
    drawFigure(CAST.ana, [118, 186], 0.295, 'saxophone'),
    drawBubble([6, 14], 74, 50, INK.paper, false),
    [26, 43, 60]
      .map((x, index) => ellipse([x, 39], 6, 6, [INK.rose, INK.violet, INK.blue][index] ?? INK.rose))
      .join(''),
    drawNotes([[176, 54, 0.4, INK.rose]]),
  ].join('');
}

/**
 * An open team shows a dashed circle with a plus where CAST.ben would be. The two states use
 * different clip ids, so both pictures can stand in one document.
 */
export function drawTeam(isOpen: boolean): string {
  return [
    drawGround(isOpen ? INK.mist : INK.lilac),
    line('M100 96V8', INK.wood, 6),
    solid('M103 10Q126 2 146 14T184 12V52Q164 60 144 50T103 52Z', INK.ruby, 2.4),
    place([142, 32], solid(star(5, 13, 6), INK.gold, 1.4)),
    inDisc(
      isOpen ? 'team-open' : 'team',
      drawBust(CAST.cleo, [46, 154], 0.5) +
        (isOpen
          ? line(circle([156, 126], 30), '#ffffff', 5, 'stroke-dasharray="9 9"') +
            line('M156 112V140M142 126H170', '#ffffff', 7)
          : drawBust(CAST.ben, [154, 154], 0.5)) +
        drawBust(CAST.ana, [100, 166], 0.56),
    ),
  ].join('');
}

export function drawPledge(): string {
  // The origin lies in the fist, so every arm turns around its hand: the hands pile up at 100 104
  // and the sleeves spread outward. At turn 0 the sleeve ends at y 204, past the disc's edge at
  // 192, and relies on the clip to cut it.
  const arm = (turn: number, skin: string, sleeve: string) =>
    place(
      [100, 104],
      solid('M-17-14Q-17-32 0-32T17-14V50H-17Z', skin, 2.6) +
        line('M-6-30V-14M5-30V-14', deep(skin, 0.3), 2.4) +
        solid('M-22 46H22V100H-22Z', sleeve, 2.6),
      turn,
      1,
    );
  // The clip repeats drawGround's default middle and radius, so the sleeves end at its rim. Later
  // arms lie over earlier ones; the star and the strokes beside it are not clipped.
  return [
    drawGround(INK.sand),
    clipped(
      'pledge',
      circle([100, 100], 92),
      [
        arm(120, '#5c4231', INK.rose),
        arm(-120, '#f0d4b8', INK.blue),
        arm(0, '#ad8260', INK.gold),
        arm(62, '#e4ba98', INK.violet),
      ].join(''),
    ),
    place([100, 34], solid(star(5, 20, 9), INK.gold)),
    line('M66 28L58 18M134 28L142 18', INK.amber, 6),
  ].join('');
}

export function drawGoldenHour(): string {
  // Twelve rays at steps of 30 degrees close the circle. They start 62 from the sun's middle,
  // which leaves a gap of 16 around its radius of 46.
  const rays = Array.from({ length: 12 }, (_, index) =>
    place([100, 112], shape('M-7-62L0-104 7-62Z', INK.gold), index * 30),
  ).join('');
  // The hills must follow the sun: its lower edge is at y 158, and the first hill begins near 136
  // and hides it. The clip also cuts the rays that point beyond the circle.
  return [
    shape(circle([100, 100], 96), gradient('#ff9a6b', '#ffd98a')),
    clipped(
      'golden',
      circle([100, 100], 96),
      [
        ellipse([100, 112], 110, 110, glow('#fff3c4', 0.9)),
        rays,
        disc([100, 112], 46, '#ffe08a', 3),
        place([102, 102], solid(NOTE, '#f0803c', 3), 0, 0.66),
        shape('M0 136Q46 118 100 138T200 132V200H0Z', '#8a4f9e'),
        shape('M0 160Q60 142 118 160T200 156V200H0Z', '#5d3a86'),
        line('M60 148H92M112 146H140M78 172H130', '#ffd98a', 4, 'opacity=".7"'),
      ].join(''),
    ),
  ].join('');
}

/**
 * Eight rays at steps of 45 degrees reach 96 from the middle, which keeps their tips 4 inside a
 * 200 square without any clip.
 */
export const drawGoldenHourSign = () =>
  [
    Array.from({ length: 8 }, (_, index) =>
      place([100, 100], solid('M-13-64L0-96 13-64Z', INK.fire, 2), index * 45),
    ).join(''),
    disc([100, 100], 52, INK.gold, 4),
    place([102, 98], shape(NOTE, '#d9662c'), 0, 0.7),
  ].join('');

export function drawBarGraph(): string {
  // SVG's y grows downward, so the top is 176 minus the height: a bar of 66 starts at y 110. All
  // bars thus end at 176, just above the base line.
  const bar = (x: number, height: number, color: string) =>
    solid(roundedBox([x, 176 - height], 38, height, 10), color, 3);
  return (
    line('M20 182H180', '#73757d', 7) +
    bar(28, 66, INK.rose) +
    bar(81, 106, INK.violet) +
    bar(134, 146, INK.blue)
  );
}

/**
 * `sign` is finished SVG content in the shirt's own coordinates, where the chest is centered on x
 * 100. It is added last, on top of the cloth; left empty, the shirt stays plain.
 */
export const drawShirt = (color: string, sign = '') =>
  solid('M70 26Q100 54 130 26L184 56 166 98 144 88V182H56V88L34 98 16 56Z', color, 3) +
  line('M70 26Q100 60 130 26', deep(color, 0.3), 5) +
  sign;

/**
 * The bridge and the side pieces come first, with ends that reach inside the lenses, so the opaque
 * lenses cover them. The shine goes on top.
 */
export const drawGlassesSign = () =>
  [
    line('M86 96Q100 84 114 96M18 84L32 92M182 84L168 92', INK.lilac, 9),
    `<circle cx="58" cy="100" r="34" fill="#d9ecff" stroke="#c9b3ff" stroke-width="10"/><circle cx="142" cy="100" r="34" fill="#d9ecff" stroke="#c9b3ff" stroke-width="10"/>`,
    line('M42 98Q46 82 60 80M126 98Q130 82 144 80', '#ffffff', 6),
  ].join('');

export function drawStudioScene(): string {
  // The microphone precedes the figure and so stands behind it wherever they overlap.
  return [
    drawGround(INK.lilac, 150, 100, 92),
    place([196, 18], drawMicrophone(), 0, 0.52),
    drawFigure(CAST.cleo, [136, 186], 0.3, 'violin'),
    drawNotes([
      [48, 60, 0.44, INK.blue],
      [252, 66, 0.4, INK.rose],
    ]),
  ].join('');
}

export function drawWorkInProgress(): string {
  // The pencil's body and tip are grouped before the turn of 38, which keeps the tip aligned. The
  // tip repeats the body's lower corners and colors that part differently.
  return [
    drawGround(INK.mist, 150, 100, 92),
    place(
      [150, 104],
      solid('M-74-46Q-36-62 0-44 36-62 74-46V44Q36 28 0 46-36 28-74 44Z', INK.paper, 3) +
        line(
          'M0-44V46M-60-24Q-34-34-12-24M-60-8Q-34-18-12-8M-60 8Q-34-2-12 8M12-24Q34-34 60-24M12-8Q34-18 60-8',
          INK.lilac,
          3.4,
        ),
    ),
    drawNotes([
      [112, 92, 0.22, INK.violet],
      [190, 94, 0.22, INK.violet],
    ]),
    place(
      [214, 136],
      solid('M-7-44H7V30L0 46-7 30Z', INK.gold, 2.4) + shape('M-7 30H7L0 46Z', INK.sand),
      38,
      1,
    ),
  ].join('');
}

export const drawEvent = () =>
  drawGround(INK.gold, 150, 100, 92) +
  place([66, 16], drawBell(), 0, 0.8) +
  place([150, 20], drawFirework(), 0, 0.62);

/**
 * The stand's pole starts at y 96 while the sheet reaches down to 104, so the sheet, drawn later,
 * hides the joint.
 */
export const drawNothingHere = () =>
  [
    drawGround(INK.mist, 150, 100, 92),
    line('M110 178V96M80 178H140M110 130L92 178M110 130L128 178', INK.plum, 6),
    solid('M74 56H146V104H74Z', INK.paper, 3),
    line('M84 70H136M84 80H136M84 90H136', INK.lilac, 2.6),
    solid('M168 132H216V144H168ZM174 144H182V180H174ZM202 144H210V180H202Z', INK.rose, 2.4),
    drawSparkles([[212, 60, 0.4]], '#ffffff'),
  ].join('');

/**
 * The firework lies behind the person. The bouquet follows inDisc, so it is in front and isn't cut
 * by the disc.
 */
export const drawCelebration = () =>
  drawGround(INK.blossom, 150, 100, 92) +
  place([54, 6], drawFirework(), 0, 0.62) +
  inDisc('celebrate', drawBust(CAST.ben, [150, 164], 0.76), 150) +
  place([178, 70], drawBouquet(INK.rose, INK.lilac), 0, 0.58);

export function drawCalendar(): string {
  const days = Array.from({ length: 12 }, (_, index) => {
    // Four columns 29 apart and rows 28 apart: index 6 falls in column 2 of row 1, at 164 120. The
    // twelve days fill three rows, the last at y 148, inside the page that ends at 170.
    const at: Point = [106 + (index % 4) * 29, 92 + Math.floor(index / 4) * 28];
    // The first seven days get a flame, the other five a pale dot.
    return index < 7 ? place(at, drawFlame(), 0, 0.2) : ellipse(at, 8, 8, INK.lilac, 'opacity=".6"');
  });
  // The page's header reaches down to y 66, so the first row of days at 92 stays clear of it.
  return [
    drawGround(INK.sky, 150, 100, 92),
    solid(roundedBox([84, 36], 132, 134, 16), INK.paper, 3),
    solid('M84 66V52Q84 36 100 36H200Q216 36 216 52V66Z', INK.rose, 3),
    line('M116 26V46M184 26V46', INK.plum, 8),
    days.join(''),
  ].join('');
}

/** A V shaped like a rising and falling sound. */
export const drawLogo = (color: string) =>
  line('M44 52L92 150Q100 164 108 150L156 52', color, 27) + ellipse([100, 66], 15, 15, color);

/**
 * The background fills the whole 200 square with no rounded corners or transparent edge.
 */
export const drawAppIcon = () =>
  [
    shape('M0 0H200V200H0Z', gradient('#b68ecb', '#1783e8', 'slant')),
    ellipse([60, 40], 120, 100, glow('#ffb9df', 0.7)),
    drawLogo('#ffffff'),
  ].join('');

export function drawBanner(): string {
  // Coordinates are for a 1200 by 630 canvas. The rows of notes mix numbers and strings, so
  // TypeScript types each item as either; Number and String narrow them without changing a value.
  return [
    shape('M0 0H1200V630H0Z', gradient('#a07ae0', '#1783e8', 'slant')),
    ellipse([260, 120], 560, 420, glow('#ff99d1', 0.7)),
    ellipse([1010, 560], 460, 330, glow('#9edef3', 0.6)),
    place([70, 170], drawLogo('#ffffff'), 0, 1.5),
    drawFigure(CAST.cleo, [640, 600], 0.94, 'violin'),
    drawFigure(CAST.ben, [850, 604], 0.94, 'guitar'),
    drawFigure(CAST.ana, [1050, 600], 0.94, 'saxophone'),
    [
      [480, 150, 1, INK.gold],
      [760, 80, 0.8, '#ffffff'],
      [960, 70, 1, INK.blossom],
    ]
      .map(([x, y, size, color]) =>
        place([Number(x), Number(y)], shape(NOTE, String(color)), 8, Number(size)),
      )
      .join(''),
  ].join('');
}

/**
 * One path serves both sparkles, at scales 2.8 and 1.2, with no ground behind them.
 */
export const drawSparkleSign = () =>
  place([92, 108], shape(SPARKLE, gradient('#ae95ff', '#2d99ff', 'slant')), 0, 2.8) +
  place([160, 44], shape(SPARKLE, gradient('#ff99d1', '#ae95ff', 'slant')), 0, 1.2);

export const drawLevels = () =>
  [
    ellipse([200, 76], 196, 90, glow(INK.violet, 0.34)),
    [INK.rain, INK.violet, INK.rose, INK.fire, INK.gold]
      .map((color, index) => {
        const size = 0.5 + index * 0.13;
        // The sizes grow from 0.5 to 1.02. Taking 50 * size from 124 keeps the bolt's local y 50
        // at 124 for each size, so the row shares one base just above the line at 130: the first
        // is placed at y 99, the last at 73.
        return place([56 + index * 70, 124 - 50 * size], solid(BOLT, color, 3), 0, size);
      })
      .join(''),
    line('M24 130H376', INK.lilac, 5),
    drawSparkles(
      [
        [376, 24, 0.5],
        [300, 16, 0.3],
        [30, 56, 0.34],
      ],
      INK.gold,
    ),
  ].join('');

/**
 * The bouquet is drawn after the clipped bust, so it overlaps the person and may cross the disc's
 * edge.
 */
export const drawThanks = () =>
  [
    drawGround(INK.mist),
    inDisc('thanks', drawBust(CAST.cleo, [84, 150], 0.7)),
    place([98, 70], drawBouquet(INK.rose, INK.sand), 6, 0.62),
    drawSparkles(
      [
        [30, 40, 0.4],
        [170, 40, 0.5],
      ],
      INK.gold,
    ),
  ].join('');

/**
 * At 0.78 a 200 wide drawing becomes 156 wide, which leaves 22 on either side.
 */
export const drawListening = () => drawGround(INK.lilac) + place([22, 16], drawHeadphones(), 0, 0.78);

/**
 * Both strokes are 76 long and cross at 100 100, the middle of the disc.
 */
export const drawPlus = () =>
  shape(circle([100, 100], 92), gradient('#ae95ff', '#2694ff', 'slant')) +
  line('M100 62V138M62 100H138', '#ffffff', 18);
