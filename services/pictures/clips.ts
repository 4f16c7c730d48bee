/*
 * Draws the frames of short video clips as SVG text. Each clip is a function of time alone,
 * without state between frames, so any frame can be drawn on its own and in any order. Most motion
 * comes from sine waves and drifting pieces that complete whole rounds within a clip, which is
 * what makes the loops seamless. Small factories build the clips that share a layout, and the
 * table at the end gives them their names.
 */
import { createRandom } from '../random';
import { drawRoom } from '../scenes/room/drawRoom';
import { drawChair, drawMusicStand, drawSideTable } from '../scenes/room/furniture';
import { readRoom } from '../scenes/room/readRoom';
import { lit } from '../scenes/svg/colors';
import { fade, glow } from '../scenes/svg/paints';
import { box, ellipse, group, line, place, shape } from '../scenes/svg/shapes';
import { drawFireglowOrb, drawPotion } from './items';
import {
  deep,
  drawFlame,
  drawFlower,
  HEART,
  INK,
  NOTE,
  roundedBox,
  SPARKLE,
  shadowBelow,
  solid,
  star,
} from './motifs';
import { CAST, drawFigure } from './people';
import { drawTeleport } from './signs';
import { drawChest } from './treasures';

interface Clip {
  /**
   * The full length; time stays a share of it, so changing this alters the speed and not the
   * drawing.
   */
  seconds: number;
  /** The share of the clip at which the preview picture is taken. */
  still: number;
  /**
   * Draws the frame at `time`, a share of the clip from 0 to 1, 300 by 300 in size. Looping clips end as they
   * begin.
   */
  draw(time: number): string;
}

/**
 * Swings between -1 and 1. With a whole number of turns it has the same value at time 0 and 1,
 * which loops depend on. The shift is a share of a turn: 0.5 reverses the swing.
 */
const wave = (time: number, turns = 1, shift = 0) => Math.sin((time * turns + shift) * 2 * Math.PI);

const WHITE = '#ffffff';
const BLACK = '#000000';
const NIGHT = '#0f1221';
/** The background of a studio's pages. */
const DEEP_SPACE = '#101012';
const SUNSET = 19;

const backdrop = (color: string) => box([0, 0], 300, 300, color);

/**
 * The name seeds the places and speeds, so clips with different names get different arrangements.
 * Sizes are percentages: 40 to 100 draws pieces at 0.4 to 1 times their size.
 */
interface Falling {
  name: string;
  count: number;
  pieces: readonly string[];
  isRising?: boolean;
  size?: readonly [number, number];
}

/**
 * Pieces that cross the picture, each at its own place and speed. All end where they started, so that the
 * clip loops.
 */
function drawFalling(
  time: number,
  { name, count, pieces, isRising = false, size = [40, 100] }: Falling,
): string {
  // Made anew for each frame. Pieces keep their paths because the same name must give the same
  // series, so adding or reordering the draws below rearranges the whole picture.
  const random = createRandom(name);
  return Array.from({ length: count }, () => {
    const piece = random.pick(pieces);
    // The turns must stay whole numbers, or pieces would jump when the clip starts over. Two
    // pieces in three cross once, the third twice.
    const [x, start, turns, sway] = [
      random.between(0, 300),
      random.next(),
      random.pick([1, 1, 2]),
      random.between(6, 18),
    ];
    // With a start of 0.7 and two turns, time 0.25 gives 1.2 and so 0.2. The piece is then at y
    // 36, or at 264 if it rises.
    const share = (start + time * turns) % 1;
    // Runs from -40 to 340, beyond the picture on both sides, so that small pieces leave it before
    // they start again at the other end.
    const y = (isRising ? 1 - share : share) * 380 - 40;
    const scale = random.between(size[0], size[1]) / 100;
    // Exactly one full turn either way over the clip, so the angle also ends as it began.
    const spin = random.pick([-1, 1]) * 360 * time + random.between(0, 360);
    return place(
      [x + wave(time, 1, start) * sway, y],
      piece,
      isRising ? wave(time, 1, start) * 14 : spin,
      scale,
    );
  }).join('');
}

/** Fades pieces out at the top and bottom, where the page continues in the same colour. */
const softEdges = (ground: string, margin = 0): string =>
  [0, 180]
    .map((turn) =>
      group(
        `rotate(${turn} 150 150)`,
        (margin ? box([0, 0], 300, margin + 1, ground) : '') +
          box([0, margin], 300, 44, fade(ground, 'bottom')),
      ),
    )
    .join('');

/**
 * A quarter turn around the middle brings the upper and lower strips to the left and right.
 */
const softSides = (ground: string): string => group('rotate(90 150 150)', softEdges(ground));

/**
 * Three shapes in each of six colours, 18 pieces in all.
 */
const CONFETTI = [INK.rose, INK.gold, INK.blue, INK.leaf, INK.violet, INK.fire].flatMap((color) => [
  box([-7, -4], 14, 8, color, 2),
  ellipse([0, 0], 5, 5, color),
  shape('M-8 2Q0-8 8 2 0-2-8 2Z', color),
]);

/**
 * The margin is a plain band in the ground’s colour before the fade begins: at 42 the confetti is
 * hidden down to there and fully visible from 86.
 */
const confetti = (ground: string, margin = 0): Clip => ({
  seconds: 4,
  still: 0.3,
  draw: (time) =>
    backdrop(ground) +
    drawFalling(time, { name: 'confetti', count: 70, pieces: CONFETTI }) +
    softEdges(ground, margin),
});

/**
 * The first colour also seeds the pieces, so clips of different colours don’t move alike.
 */
const flowers = (color: string, second: string): Clip => ({
  seconds: 4,
  still: 0.2,
  draw: (time) =>
    backdrop('#15121f') +
    ellipse([150, 300], 220, 150, glow(color, 0.4)) +
    drawFalling(time, {
      name: color,
      count: 22,
      pieces: [drawFlower(color), drawFlower(second), drawFlower(lit(color, 0.4))],
      size: [60, 130],
    }),
});

/**
 * The ground colours just the glow and the seed, as the backdrop is fixed. The item comes last, in
 * front of the pieces, and bobs by 4 around its place.
 */
const rising = (ground: string, pieces: readonly string[], item: string): Clip => ({
  seconds: 4,
  still: 0.4,
  draw: (time) =>
    backdrop('#15121f') +
    ellipse([150, 290], 230, 190, glow(ground, 0.55 + wave(time) * 0.1)) +
    drawFalling(time, { name: ground, count: 26, pieces, isRising: true, size: [40, 110] }) +
    place([110, 206 + wave(time) * 4], item, 0, 0.4),
});

function drawFire(time: number): string {
  const flicker = (shift: number) => 1 + wave(time, 2, shift) * 0.06;
  // The transforms apply from right to left. Lifting the flame by 50 first puts its point 0 50 at
  // the origin, so that point stays at height 246 while the flame stretches and leans.
  const flame = (size: number, shift: number, color: string, core: string) =>
    group(
      `translate(${150 + wave(time, 1, shift) * 5} 246) scale(${size} ${size * flicker(shift)}) skewX(${wave(time, 1, shift) * 5}) translate(0 -50)`,
      drawFlame(color, core),
    );
  return [
    backdrop(BLACK),
    ellipse([150, 190], 170, 150, glow('#ff8a3c', 0.5 + wave(time, 2) * 0.08)),
    flame(2, 0, '#f2603c', '#fea451'),
    flame(1.3, 0.3, '#fea451', '#ffd76e'),
    drawFalling(time, {
      name: 'sparks',
      count: 22,
      pieces: [ellipse([0, 0], 4, 4, INK.gold), ellipse([0, 0], 3, 3, INK.fire)],
      isRising: true,
    }),
  ].join('');
}

function drawGift(time: number): string {
  // The absolute value turns one wave into two hops of up to 16. The gift touches the ground at
  // times 0, 0.5 and 1.
  const jump = Math.abs(wave(time, 1)) * 16;
  const tilt = wave(time, 2) * 5;
  return [
    backdrop(BLACK),
    ellipse([150, 170], 160, 150, glow(INK.violet, 0.6)),
    shadowBelow(246, 80, 150),
    place(
      [150, 240 - jump],
      [
        solid(roundedBox([-66, -96], 132, 96, 10), INK.violet, 3),
        solid(roundedBox([-14, -96], 28, 96, 2), INK.gold, 2),
        solid(roundedBox([-76, -122], 152, 34, 8), lit(INK.violet, 0.2), 3),
        solid(roundedBox([-14, -122], 28, 34, 2), INK.gold, 2),
        solid(
          'M0-122C-30-168-70-160-52-134-40-120-14-122 0-122 14-122 40-120 52-134 70-160 30-168 0-122Z',
          INK.gold,
          3,
        ),
      ].join(''),
      tilt,
    ),
    drawFalling(time, {
      name: 'gift',
      count: 20,
      pieces: [shape(SPARKLE, INK.gold), shape(SPARKLE, INK.rose)],
      isRising: true,
      size: [14, 40],
    }),
  ].join('');
}

/** A cup whose foot is at 0 0. */
function drawSteamingCup(time: number): string {
  // The three wisps run a third of a turn apart, so they never sway in step. The upper half bends
  // against the lower one, and the opacity moves between 0.3 and 0.7.
  const steam = [-26, 0, 26].map((x, index) => {
    const sway = wave(time, 1, index / 3) * 9;
    return line(
      `M${x} -124q${sway} -18 0-34t${-sway}-34`,
      '#fff4ea',
      7,
      `opacity="${0.5 + wave(time, 1, index / 3) * 0.2}"`,
    );
  });
  return [
    ellipse([0, -150], 90, 90, glow('#fff4ea', 0.24)),
    steam.join(''),
    line('M56-84H76Q98-84 98-60T72-36H50', deep(INK.rose, 0.2), 14),
    solid('M-66-110H62V-50Q62 0 14 0H-18Q-66 0-66-50Z', INK.rose, 3),
    ellipse([-2, -110], 64, 13, '#6b3d2a', 'stroke="#fff4ea" stroke-width="5"'),
    place([-2, -56], shape(NOTE, '#ffffff'), 0, 0.66),
  ].join('');
}

/** The player's chair is empty, and the room fades into the page like the one in the studio. */
function drawBreak(time: number): string {
  // The room’s own backdrop is renamed here because it would hide the function of that name.
  const { backdrop: room, furniture } = drawRoom(readRoom('room_04', 'aurora', '5'), SUNSET);
  const scene = [
    room,
    furniture,
    place([284, 830], drawMusicStand(), 0, 1.1),
    place([456, 850], drawChair(), 0, 1.1),
    place([680, 880], drawSideTable()),
    place([674, 692], drawSteamingCup(time), 0, 0.86),
  ].join('');
  // Moves first, then scales, so the square from 130 266 to 870 1006 of the room fills the
  // picture. The cup at 674 692 lands near 221 173.
  return (
    group(`scale(${300 / 740}) translate(-130 -266)`, scene) +
    // Listeners see it without its upper and lower margins.
    softEdges(DEEP_SPACE, 22) +
    softSides(DEEP_SPACE)
  );
}

/** The background is white, like that of the pages that show these clips. */
const onStage = (who: keyof typeof CAST, instrument: string, light: string): Clip => ({
  seconds: 3,
  still: 0.25,
  // The edges are faded before the shadow and the player are drawn, so they soften the notes and
  // leave the player whole. The sway turns around the feet at 150 284.
  draw: (time) =>
    backdrop(WHITE) +
    ellipse([150, 150], 140, 140, glow(light, 0.5)) +
    drawFalling(time, {
      name: instrument,
      count: 9,
      pieces: [shape(NOTE, INK.gold), shape(NOTE, INK.violet), shape(HEART, INK.rose)],
      isRising: true,
      size: [24, 44],
    }) +
    softEdges(WHITE) +
    softSides(WHITE) +
    shadowBelow(284, 70, 150) +
    group(
      `translate(150 284) rotate(${wave(time) * 1.6}) translate(-150 -284)`,
      drawFigure(CAST[who], [150, 284], 0.42, instrument),
    ),
});

function drawBursts(time: number): string {
  const bursts = [
    [84, 92, INK.rose, 0],
    [214, 74, INK.rain, 0.35],
    [150, 150, INK.gold, 0.68],
  ] as const;
  const rays = bursts.map(([x, y, color, shift]) => {
    // Each burst is at another age at any one time. At 0.45, where the still is taken, they are
    // 0.45, 0.8 and 0.13 of the way through.
    const age = (time + shift) % 1;
    // The root makes the rays shoot out fast and then slow down: a quarter of the way through they
    // already reach 60 of the final 100.
    const reach = 20 + 80 * Math.sqrt(age);
    const parts = Array.from({ length: 14 }, (_, index) =>
      place(
        [x, y],
        line(`M${reach * 0.6} 0H${reach}`, color, 5) + ellipse([reach + 8, 0], 3, 3, WHITE),
        (index * 360) / 14,
      ),
    );
    // A burst has faded out by the time its age falls back to 0, which hides the jump of its rays
    // from 100 to 20.
    return `<g opacity="${Math.max(0, 1 - age).toFixed(2)}">${parts.join('')}</g>`;
  });
  return backdrop('#15121f') + ellipse([150, 300], 230, 130, glow(INK.violet, 0.5)) + rays.join('');
}

/** Three players side by side on the page's own colour, with room for its text and buttons. */
function drawHero(time: number): string {
  // Listed in drawing order, not from left to right: the middle player comes last, larger and in
  // front of the other two.
  const players = [
    ['ben', 'guitar', 72, 0.31],
    ['cleo', 'violin', 222, 0.31],
    ['ana', 'saxophone', 148, 0.38],
  ] as const;
  return [
    backdrop(NIGHT),
    ellipse([150, 170], 160, 130, glow(INK.violet, 0.5 + wave(time) * 0.05)),
    drawFalling(time, {
      name: 'hero',
      count: 10,
      pieces: [shape(NOTE, INK.gold), shape(NOTE, INK.lilac), shape(SPARKLE, WHITE)],
      isRising: true,
      size: [18, 36],
    }),
    softEdges(NIGHT),
    ...players.map(([who, instrument, x, size], index) =>
      group(
        `translate(${x} 268) rotate(${wave(time, 1, index / 3) * 1.8}) translate(${-x} -268)`,
        drawFigure(CAST[who], [x, 268], size, instrument),
      ),
    ),
  ].join('');
}

/** Darkened, since people read and write in front of these clips. */
const behindChat = (clip: Clip): Clip => ({
  ...clip,
  // Laid over the finished frame, this leaves 30 percent of the drawing’s own colour. Length and
  // still are taken over from the clip.
  draw: (time) => clip.draw(time) + box([0, 0], 300, 300, '#101012', 0, 'opacity=".7"'),
});

/** Keyed by the name of the video file, without its last underscore. */
export const CLIPS: Readonly<Record<string, Clip>> = {
  // The page crops its upper and lower edge.
  Confettis: confetti(WHITE, 42),
  ConfettisDark: confetti(BLACK),
  FireDark: { seconds: 2, still: 0.1, draw: drawFire },
  GiftDark: { seconds: 2, still: 0.2, draw: drawGift },
  RewardSaxophone: onStage('ana', 'saxophone', '#a98bff'),
  virel_hero_avatars: { seconds: 4, still: 0.2, draw: drawHero },
  OnboardSignUp: onStage('ben', 'guitar', '#93cbff'),
  OnboardStayUp: onStage('cleo', 'violin', '#ffb9df'),
  OnboardingWelcomeStars: {
    seconds: 4,
    still: 0.3,
    // The three equal glows lie on top of one another, which makes the white denser than a single
    // one would.
    draw: (time) =>
      backdrop(WHITE) +
      drawFalling(time, {
        name: 'stars',
        count: 24,
        pieces: [shape(SPARKLE, INK.lilac), shape(star(5, 18, 8), INK.gold)],
        isRising: true,
        size: [12, 40],
      }) +
      softEdges(WHITE) +
      // Clears the space where the page puts its greeting.
      [0, 1, 2].map(() => ellipse([150, 156], 150, 46, glow(WHITE, 1))).join(''),
  },
  TakeABreak: { seconds: 3, still: 0.2, draw: drawBreak },
  StudioTeleport: {
    seconds: 2,
    still: 0.3,
    // The teleport itself takes no time and stands still; all the movement comes from the sparkles
    // in front of it.
    draw: (time) =>
      backdrop(BLACK) +
      group('translate(50 56) scale(1)', drawTeleport()) +
      drawFalling(time, {
        name: 'teleport',
        count: 22,
        pieces: [shape(SPARKLE, INK.lilac), shape(SPARKLE, INK.gold)],
        isRising: true,
        size: [14, 40],
      }),
  },
  ChestOpening: {
    seconds: 2,
    still: 0,
    // Holds at 0 for the first quarter, rises to 1 by three quarters and stays there, so this clip
    // doesn’t end as it begins. The still at 0 shows the chest before it changes.
    draw: (time) =>
      backdrop(BLACK) + place([20, 30], drawChest(Math.min(1, Math.max(0, time * 2 - 0.5))), 0, 1.3),
  },
  StudioBackgroundBouquet: behindChat(flowers(INK.rose, INK.paper)),
  StudioBackgroundBouquetBlue: behindChat(flowers(INK.blue, INK.mist)),
  StudioBackgroundBouquetYellow: behindChat(flowers('#f7c948', INK.paper)),
  StudioBackgroundPotion: behindChat(
    rising(
      '#7a5cf0',
      [
        ellipse([0, 0], 14, 14, '#c99bff', 'opacity=".7"'),
        ellipse([0, 0], 9, 9, '#e3ccff', 'opacity=".7"'),
        shape(SPARKLE, INK.gold),
      ],
      drawPotion(),
    ),
  ),
  StudioBackgroundFirework_01_no_buns: behindChat({ seconds: 3, still: 0.45, draw: drawBursts }),
  StudioBackgroundFireglowOrb: behindChat(
    rising(
      '#f5762a',
      [place([0, 0], drawFlame('#f45ca4', '#f5a422'), 0, 0.4), ellipse([0, 0], 6, 6, INK.gold)],
      drawFireglowOrb(),
    ),
  ),
};

/** Still pictures whose name differs from their clip's. */
export const STILLS: Readonly<Record<string, string>> = {
  CoffeeBreak: 'TakeABreak',
  ChestOpening_: 'ChestOpening',
};
