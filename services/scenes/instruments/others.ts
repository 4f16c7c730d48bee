/*
 * Builds SVG markup for a harp, percussion, decks, a turntable, a microphone, a book, a baton and
 * a mask, returned as plain strings without a frame. Each drawing joins its parts in painting
 * order, so a later part covers an earlier one and moving an entry changes what is hidden. Y grows
 * downwards: drawings that stand on the floor use negative y, while hand-held ones are built
 * around 0 0, so that a caller can place and turn them at the hand.
 */
import { lit, shaded } from '../svg/colors';
import { swing, twinkle } from '../svg/motion';
import { gradient } from '../svg/paints';
import { box, ellipse, line, shape } from '../svg/shapes';

/** The player sits on the left, with the sound box against the shoulder. The floor is at y 0. */
export function drawHarp(): string {
  const gold = '#e8b04a';
  // Painted before everything else, so that the sound box covers the lower ends. The first string
  // is M34 -346L36 -394 and the last M176 -46L178 -345, so their height grows from 48 to 299.
  const strings = Array.from({ length: 15 }, (_, index) => {
    // Dividing by 14, one less than the count, makes share run from exactly 0 to exactly 1.
    const share = index / 14;
    const x = 34 + share * 142;
    // Follows the slant of the sound box, so that each lower end lands inside its outline. Change
    // this together with the box path, or the ends show.
    const bottom = -52 - (1 - share) * 300 + 6;
    const top = -404 - Math.sin(share * Math.PI * 1.25 + 0.5) * 34 + 26;
    return `M${Math.round(x)} ${Math.round(bottom)}L${Math.round(x + 2)} ${Math.round(top)}`;
  });
  return [
    line(strings.join(''), '#fff3dc', 1.5),
    shape('M2-392L36-408 196-48 158-36Z', gradient(lit(gold, 0.2), shaded(gold, 0.3), 'slant')),
    line('M22-388L174-48', lit(gold, 0.6), 3, 'opacity=".6"'),
    shape(
      'M6-388C26-446 70-444 98-422S160-404 184-448L210-438C190-390 146-372 96-394 68-406 50-410 36-388Z',
      gradient(lit(gold, 0.3), gold),
    ),
    line('M198-436L196-50', shaded(gold, 0.3), 18) +
      line('M197-436L195-50', gold, 14) +
      line('M194-424L192-70', lit(gold, 0.6), 3, 'opacity=".7"'),
    ellipse([200, -446], 15, 13, lit(gold, 0.3)) + ellipse([200, -446], 6, 5, shaded(gold, 0.3)),
    shape('M132-40H214Q224-20 226 0H118Q122-24 132-40Z', gradient(gold, shaded(gold, 0.36))),
  ].join('');
}

/**
 * The point x, y is the centre of the skin, not of the body. The bottom edge has its control point
 * 16 lower, so the curve itself sinks 8 below y + height. The skin comes after the body to cover
 * its flat top edge.
 */
const drum = (x: number, y: number, rx: number, height: number, color: string) =>
  shape(
    `M${x - rx} ${y}V${y + height}Q${x} ${y + height + 16} ${x + rx} ${y + height}V${y}Z`,
    gradient(lit(color, 0.2), shaded(color, 0.26), 'across'),
  ) +
  ellipse([x, y], rx, 11, '#fff6ea', 'stroke="#cfc4e0" stroke-width="3"') +
  line(`M${x - rx + 1} ${y + height}Q${x} ${y + height + 15} ${x + rx - 1} ${y + height}`, '#cfc4e0', 3.4);

/**
 * The stand stays outside the swing, so only the disc moves. The fixed tilt sits in a group inside
 * the swing and turns around the same point, so the motion adds to the tilt instead of replacing
 * it.
 */
const cymbal = (x: number, y: number, tilt: number, foot: number, delay: number) =>
  line(`M${x} ${y}V${foot}M${x} ${foot - 14}l-20 14M${x} ${foot - 14}l20 14`, '#cfc4e0', 4) +
  swing(
    [x, y],
    3.5,
    0.5,
    `<g transform="rotate(${tilt} ${x} ${y})">${ellipse([x, y], 54, 9, gradient('#ffe08a', '#d0922f'))}${ellipse([x, y - 4], 13, 5, '#ffe9a8')}</g>`,
    delay,
  );

/** In front of a player who faces the viewer. The floor is at y 0. */
export function drawDrumKit(): string {
  // The big drum has radius 82 around y -82, so it just touches the floor. Its three discs shrink
  // from 82 to 76 to 66, which leaves a dark and a light ring around the skin.
  const red = '#e0506e';
  return [
    cymbal(-150, -302, -12, 0, 0) + cymbal(152, -292, 12, 0, 0.3),
    drum(-50, -212, 38, 42, red) + drum(50, -212, 38, 42, red),
    drum(-112, -166, 44, 34, '#f0b04a'),
    line('M-112-118V-6M-112-22l-24 20M-112-22l24 20', '#cfc4e0', 4),
    drum(118, -156, 46, 88, red) + line('M84-60V-2M152-60V-2', '#cfc4e0', 4),
    line('M-62-16L-78 0M62-16L78 0', '#cfc4e0', 6),
    ellipse([0, -82], 82, 82, shaded(red, 0.25)),
    ellipse([0, -82], 76, 76, lit(red, 0.16)),
    ellipse([0, -82], 66, 66, gradient('#fffaf0', '#e6d9ec')),
    ellipse([-13, -66], 16, 12, '#7b5cc4', 'transform="rotate(-18 -13 -66)"') +
      line('M1-70V-116Q8-100 26-96', '#7b5cc4', 8),
  ].join('');
}

/**
 * The origin is the grip: 22 of the stick lies behind it and 62 in front, with the tip at the
 * right end.
 */
export const drawStick = () => line('M-22 0H62', '#e8b27a', 5) + ellipse([64, 0], 5, 3.8, '#f3cfa2');

/** Two turntables on a desk, in front of a player who faces the viewer. The floor is at y 0. */
export function drawDecks(): string {
  // Only the small light spot is inside the swing. It sits 11 to the right of the pivot, because a
  // spot on the pivot would show no movement.
  const plate = (x: number, color: string) =>
    ellipse([x, -236], 50, 14, '#17121f') +
    ellipse([x, -237], 36, 9.6, 'none', 'stroke="#4a4160" stroke-width="1.600"') +
    ellipse([x, -237], 17, 5, color) +
    swing([x, -237], 20, 0.7, ellipse([x + 11, -238], 2.4, 1.4, '#fff6ea')) +
    line(`M${x + 60} -250Q${x + 54} -238 ${x + 34} -237`, '#dcd9ec', 3.4);
  const bars = Array.from({ length: 15 }, (_, index) => {
    // A fixed formula gives uneven heights that stay the same on each call. Indexes 0 to 3 give
    // 24, 61, 38 and 75, and the remainder keeps the height between 24 and 83.
    const height = 24 + ((index * 37) % 60);
    // The remainder keeps the index within the four colours, so the fallback only satisfies the
    // type checker.
    const color = ['#65e0d8', '#8f9cf5', '#ff99d1', '#fbd76e'][index % 4] ?? '#65e0d8';
    // Five timings against four colours means that a pair would repeat only after 20 bars, so no
    // two of the 15 share both. Subtracting half the height keeps each bar centred on y -90.
    return twinkle(
      0.5 + (index % 5) * 0.17,
      box([-128 + index * 17.4, -90 - height / 2], 10, height, color, 5),
    );
  });
  // The bars come last, since the front panel would cover them.
  return [
    shape('M-176-254H176L190-222H-190Z', '#3a3048'),
    plate(-100, '#ff99d1') + plate(92, '#65e0d8'),
    box([-26, -250], 44, 20, '#241c2e', 4) +
      line('M-16-245v10M-4-245v10M8-245v10', '#8f7cc4', 2.4) +
      ellipse([-16, -238], 3, 2.4, '#fbd76e') +
      ellipse([8, -242], 3, 2.4, '#ff99d1'),
    shape('M-190-222H190V-6Q190 0 182 0H-182Q-190 0-190-6Z', gradient('#2f2742', '#1d1729')),
    box([-190, -222], 380, 9, '#8f7cc4', 3),
    ...bars,
  ].join('');
}

/** A single turntable, seen from above. */
export const drawTurntable = (): string =>
  [
    box([-78, -62], 156, 124, gradient('#6a59a0', '#3a2f60', 'slant'), 14),
    ellipse([-14, 0], 52, 52, '#17121f'),
    [44, 36, 28]
      .map((radius) => ellipse([-14, 0], radius, radius, 'none', 'stroke="#4a4160" stroke-width="1.6"'))
      .join(''),
    ellipse([-14, 0], 18, 18, '#ff99d1') + ellipse([-14, 0], 3.6, 3.6, '#17121f'),
    line('M60-44V6L24 22', '#efe9f7', 5) +
      ellipse([60, -44], 10, 10, '#c9b3ff') +
      box([14, 16], 16, 11, '#fbd76e', 3, 'transform="rotate(-24 22 21)"'),
    ellipse([60, 44], 6, 6, '#65e0d8'),
  ].join('');

/** Held at 0 0, with the head up. */
export function drawMicrophone(): string {
  // The yellow band spans y -11 to -6 and comes last, to cover the joint where the head ends at -7
  // and the handle begins at -10.
  return [
    shape('M-5-10H5L3.600 34H-3.600Z', gradient('#4b3d74', '#241c2e', 'across')),
    ellipse([0, -19], 11, 12, gradient('#f3eefa', '#a99cc0', 'slant')),
    line('M-10-22H10M-10.500-17H10.500M-4-30V-9M4-30V-9', '#8377a0', 1.2),
    box([-8, -11], 16, 5, '#fbd76e', 2),
  ].join('');
}

/** An open book or score, held at 0 0, with its pages towards the viewer. */
export function drawOpenBook(cover: string, isScore: boolean): string {
  // The side is -1 or 1 and multiplies the x values, so one path serves both pages. The fold at x
  // 0 is shared.
  const page = (side: number) =>
    shape(
      `M0-50Q${side * 24} -62 ${side * 50} -52V14Q${side * 24} 4 0 16Z`,
      side < 0 ? '#fffaf0' : '#efe4ea',
    ) +
    line(
      [-38, -26, -14, -2]
        .map((y) => `M${side * 8} ${y}Q${side * 24} ${y - 7} ${side * 42} ${y - 3}`)
        .join(''),
      '#b9a9c9',
      isScore ? 1.4 : 2.4,
    );
  // The defaults satisfy the type checker, as each pair has both values. Each stem starts 3 to the
  // right of its note and rises 12.
  const notes = isScore
    ? [
        [-34, -37],
        [-20, -27],
        [14, -40],
        [30, -16],
        [-28, -8],
      ]
        .map(
          ([x = 0, y = 0]) =>
            ellipse([x, y], 3.6, 2.8, '#4a3f78') + line(`M${x + 3} ${y}v-12`, '#4a3f78', 1.6),
        )
        .join('')
    : '';
  // The cover reaches 55 to each side and the pages 50, so a rim of 5 stays visible.
  return (
    shape('M0-46Q-26-58-55-49V20Q-26 10 0 22 26 10 55 20V-49Q26-58 0-46Z', cover) + page(-1) + page(1) + notes
  );
}

export const drawBaton = () => line('M-4 0L74-3', '#fff6ea', 3) + ellipse([-4, 0], 6.5, 4.6, '#c96a5a');

/** A theatre mask on a stick, held at 0 0. */
export function drawMask(): string {
  // The stick comes first and runs up to y -30, past the chin at -20, so the mask hides its top.
  return [
    line('M0 24V-30', '#c9a25a', 5),
    shape('M-34-94Q0-82 34-94 40-54 22-34 10-20 0-20T-22-34Q-40-54-34-94Z', gradient('#fffaf0', '#e3cfe6')),
    shape(
      'M-22-70q9-10 18 0-9 6-18 0ZM4-70q9-10 18 0-9 6-18 0ZM-18-50Q0-40 18-50 14-32 0-32T-18-50Z',
      '#4a2f5c',
    ),
    ellipse([-20, -56], 6, 4, '#f08aa8', 'opacity=".6"') +
      ellipse([20, -56], 6, 4, '#f08aa8', 'opacity=".6"'),
  ].join('');
}
