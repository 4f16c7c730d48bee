import { lit, shaded } from '../svg/colors';
import { fade, glow, gradient } from '../svg/paints';
import { box, ellipse, line, shape } from '../svg/shapes';
import { LANDSCAPES } from './landscapes';
import type { RoomPlan } from './readRoom';
import { drawSky, drawTwinklingStars, getSky, tint } from './sky';
import { ROOMS, type RoomStyle } from './styles';
import { WALLPAPERS } from './wallpapers';

/** Where the wall meets the floor, in a room 1000 wide and high. */
const FLOOR_LINE = 690;

export interface Room {
  /** What never moves. */
  backdrop: string;
  furniture: string;
}

function drawWall(style: RoomStyle, color: string): string {
  return [
    shape(
      `M0 0H1000V${FLOOR_LINE}H0Z${style.window}`,
      gradient(shaded(color, 0.2), lit(color, 0.06)),
      'fill-rule="evenodd"',
    ),
    `<clipPath id="wall"><path d="M0 0H1000V${FLOOR_LINE}H0Z${style.window}" clip-rule="evenodd"/></clipPath>`,
    `<g clip-path="url(#wall)">${WALLPAPERS[style.wallpaper](color)}</g>`,
    // The reveal of the window, in shadow on the side of the light.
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
  const additions = room.additions.slice(0, step - 1);
  return {
    backdrop: [
      drawSky(sky),
      LANDSCAPES[room.landscape](sky),
      hasWall ? drawWall(room, wall) : room.parapetStep && step >= room.parapetStep ? drawParapet(wall) : '',
      drawFloor(color(room.floor)),
      drawRug(room.rug),
    ].join(''),
    furniture:
      (sky.isDark && !hasWall ? drawTwinklingStars() : '') +
      [room.furniture ?? [], ...additions].flat().join(''),
  };
}
