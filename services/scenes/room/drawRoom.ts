/*
 * Draws a room as SVG from its style, theme and step, and the hour. Later parts cover earlier
 * ones, so `drawRoom` goes from the sky and the landscape through wall and floor to the rug and
 * the light from the window. The wall has a hole through which the sky shows. Before the step that
 * brings the wall, the room stays open, at most with a parapet.
 */
import { lit, shaded } from '../svg/colors';
import { fade, glow, gradient } from '../svg/paints';
import { box, ellipse, line, place, shape } from '../svg/shapes';
import { LANDSCAPES } from './landscapes';
import type { RoomPlan } from './readRoom';
import { drawSky, drawTwinklingStars, getSky, type Sky, tint } from './sky';
import { ROOMS, type RoomStyle } from './styles';
import { WALLPAPERS } from './wallpapers';

/** Where the wall meets the floor, in a room 1000 wide and high. */
const FLOOR_LINE = 690;

export interface Room {
  /** The parts that never move. */
  backdrop: string;
  /**
   * May hold moving parts. Twinkling stars go here too, but only without a wall, which they would
   * otherwise cover.
   */
  furniture: string;
}

/**
 * `style.window` is appended to the outline of the wall, so it must start with its own move and be
 * closed. The even-odd rule then makes it a hole, and the clip path repeats this to keep the
 * wallpaper out of the window. The ids are fixed, so a document has room for one wall. Styles
 * without bars get no sill.
 */
function drawWall(style: RoomStyle, color: string): string {
  return [
    shape(
      `M0 0H1000V${FLOOR_LINE}H0Z${style.window}`,
      gradient(shaded(color, 0.2), lit(color, 0.06)),
      'fill-rule="evenodd"',
    ),
    `<clipPath id="wall"><path d="M0 0H1000V${FLOOR_LINE}H0Z${style.window}" clip-rule="evenodd"/></clipPath>`,
    `<g clip-path="url(#wall)">${WALLPAPERS[style.wallpaper](color)}</g>`,
    // Reflections in the panes.
    `<clipPath id="panes"><path d="${style.window}"/></clipPath><g clip-path="url(#panes)">${shape('M300 640L560 60H640L380 640ZM420 640L680 60H704L444 640Z', '#ffffff', 'opacity=".07"')}</g>`,
    // The reveal of the window, with a shadow.
    `<path d="${style.window}" fill="none" stroke="${shaded(color, 0.4)}" stroke-width="26" opacity=".45"/>`,
    line(style.bars, style.trim, 8),
    `<path d="${style.window}" fill="none" stroke="${style.trim}" stroke-width="16" stroke-linejoin="round"/>`,
    `<path d="${style.window}" fill="none" stroke="${lit(style.trim, 0.5)}" stroke-width="3" stroke-linejoin="round" opacity=".8"/>`,
    style.detail ?? '',
    style.bars ? box([270, 574], 460, 20, gradient(lit(style.trim, 0.25), shaded(style.trim, 0.2)), 7) : '',
    box([0, FLOOR_LINE - 20], 1000, 22, shaded(color, 0.34)),
    line(`M0 ${FLOOR_LINE - 20}H1000`, lit(color, 0.3), 2, 'opacity=".5"'),
  ].join('');
}

function drawFloor(color: string): string {
  const boards = Array.from({ length: 13 }, (_, index) => {
    const x = index * 100 - 100;
    // The boards fan out from the middle: 500 stays at 500, 0 ends at -450, and drawn on upwards
    // they would all meet at about 500 346.
    return `M${x} ${FLOOR_LINE}L${500 + (x - 500) * 1.9} 1000`;
  });
  return (
    box([0, FLOOR_LINE], 1000, 1000 - FLOOR_LINE, gradient(lit(color, 0.08), shaded(color, 0.42))) +
    line(boards.join(''), shaded(color, 0.4), 2.4, 'opacity=".5"') +
    box([0, FLOOR_LINE - 5], 1000, 10, lit(color, 0.3)) +
    box([0, FLOOR_LINE + 5], 1000, 46, fade('#1a0d33', 'bottom', 0.4)) +
    ellipse([500, FLOOR_LINE + 130], 480, 120, glow('#ffe2b0', 0.42))
  );
}

/** Where the back wall meets the side walls. */
const CORNER = 84;

/**
 * The right wall is the left one mirrored: shifted by 1000 and scaled by -1, the corner at 84
 * lands at 916. The left one is shaded darker.
 */
function drawSideWalls(color: string): string {
  const wall = (mirror: 1 | -1) =>
    place(
      [mirror > 0 ? 0 : 1000, 0],
      `<g transform="scale(${mirror} 1)">${[
        shape(
          `M-10 0H${CORNER}V${FLOOR_LINE}L-10 760Z`,
          gradient(shaded(color, mirror > 0 ? 0.62 : 0.5), shaded(color, mirror > 0 ? 0.34 : 0.22), 'across'),
        ),
        shape(`M${CORNER} ${FLOOR_LINE - 22}V${FLOOR_LINE}L-10 760V736Z`, shaded(color, 0.6)),
        line(`M${CORNER} 0V${FLOOR_LINE}`, shaded(color, 0.55), 3, 'opacity=".7"'),
      ].join('')}</g>`,
    );
  return wall(1) + wall(-1);
}

function drawWindowLight({ light, lightAt: [x] }: Sky): string {
  const color = light === 'sun' ? '#fff0c4' : '#c4d4ff';
  // Pushes the patch of light away from its source: a sun at x 300 gives 180, which is to the
  // right.
  const slant = (500 - x) * 0.9;
  const pane = (column: number, row: number) => {
    // `across` has its middle at 1, and `down` grows towards the viewer, where the patch gets
    // wider. With a light at x 300, 0.04 across and 0.05 down give 421 720.
    const at = (across: number, down: number): string =>
      `${Math.round(500 + slant * (0.35 + down * 0.5) + (across - 1) * (150 + down * 46))} ${Math.round(FLOOR_LINE + 26 + down * 88)}`;
    // The margins leave gaps between the panes, as shadows of the bars.
    const [left, right, far, near] = [column + 0.04, column + 0.96, row + 0.05, row + 0.95];
    return `M${at(left, far)}L${at(right, far)} ${at(right, near)} ${at(left, near)}Z`;
  };
  return shape([pane(0, 0), pane(1, 0), pane(0, 1), pane(1, 1)].join(''), color, 'opacity=".2"');
}

const RUG_Y = FLOOR_LINE + 140;

const drawRug = ([outer, inner]: RoomStyle['rug']): string =>
  ellipse([500, RUG_Y + 5], 352, 68, '#1a0d33', 'opacity=".25"') +
  ellipse([500, RUG_Y], 350, 66, gradient(outer, shaded(outer, 0.24))) +
  ellipse([500, RUG_Y], 318, 58, 'none', `stroke="${inner}" stroke-width="5" opacity=".8"`) +
  ellipse(
    [500, RUG_Y],
    250,
    44,
    'none',
    `stroke="${inner}" stroke-width="9" stroke-dasharray="3 17" stroke-linecap="round" opacity=".75"`,
  );

/**
 * The curve goes only half way to its control point at 640, so the parapet dips to 600 in the
 * middle.
 */
const drawParapet = (color: string): string =>
  shape(
    `M0 ${FLOOR_LINE}V560Q500 640 1000 560V${FLOOR_LINE}Z`,
    gradient(lit(color, 0.12), shaded(color, 0.16)),
  ) + line('M0 560Q500 640 1000 560', lit(color, 0.5), 14);

export function drawRoom({ style, theme, step }: RoomPlan, hour: number): Room {
  const room = ROOMS[style]();
  const color = tint(theme);
  const sky = getSky(hour, theme);
  const hasWall = step >= room.wallStep;
  const wall = color(room.wall);
  // Step 1 shows no additions, step 3 the first two. This counts on a step of at least 1, as an
  // end of -1 would keep all but the last.
  const additions = room.additions.slice(0, step - 1);
  return {
    backdrop: [
      drawSky(sky),
      LANDSCAPES[room.landscape](sky),
      hasWall ? drawWall(room, wall) : room.parapetStep && step >= room.parapetStep ? drawParapet(wall) : '',
      drawFloor(color(room.floor)),
      hasWall ? drawSideWalls(wall) : '',
      drawRug(room.rug),
      hasWall ? drawWindowLight(sky) : '',
    ].join(''),
    furniture:
      (sky.isDark && !hasWall ? drawTwinklingStars() : '') +
      [room.furniture ?? [], ...additions].flat().join(''),
  };
}
