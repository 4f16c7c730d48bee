import { mix } from '../svg/colors';
import { blink } from '../svg/motion';
import { gradient } from '../svg/paints';
import { ellipse, group, line, shape } from '../svg/shapes';
import type { Look } from './Look';

export interface Expression {
  /** Where the head faces: -1 fully to the viewer's left, 1 to the right. */
  turn: number;
  eyes: 'open' | 'closed' | 'down';
  mouth: 'smile' | 'sing' | 'blow' | 'calm';
}

const HEAD =
  'M-47-10C-48-46-28-62 0-62S48-46 47-10C47 8 45 20 39 31 30 47 14 56 0 56S-30 47-39 31C-45 20-47 8-47-10Z';

export const skinShade = (skin: string, share = 0.2) => mix(skin, '#8a2440', share);

function drawEye(x: number, eyes: Expression['eyes'], lashes: boolean): string {
  if (eyes === 'closed') {
    return line(`M${x - 8} 6q8 7 16 0`, '#2a1826', 3.4);
  }
  const pupilY = eyes === 'down' ? 8 : 5;
  const open = [
    ellipse([x, pupilY], 5.6, eyes === 'down' ? 5.8 : 7.4, '#2a1826'),
    ellipse([x - 1.8, pupilY - 3], 2, 2.2, '#fff'),
    eyes === 'down' ? line(`M${x - 8} ${pupilY - 4}q8-5 16 0`, '#2a1826', 3) : '',
    lashes
      ? group(
          `translate(${x} ${pupilY}) scale(${Math.sign(x)} 1)`,
          line('M4-4.6Q7-5 8.4-7.4M5.2-1.4Q8-1.2 10-2.8', '#2a1826', 2.2),
        )
      : '',
  ].join('');
  return blink(open);
}

function drawMouth(mouth: Expression['mouth'], skin: string): string {
  const lips = mix(skin, '#7c1f3d', 0.62);
  switch (mouth) {
    case 'sing':
      return `${ellipse([0, 33], 8.5, 10.5, '#6d1d36')}${ellipse([0, 39], 5.4, 3.6, '#e8707f')}`;
    case 'blow':
      return ellipse([0, 32], 5, 4, lips);
    case 'calm':
      return line('M-8 31q8 5 16 0', lips, 3.2);
    case 'smile':
      return `${shape('M-13 28q13 5 26 0q-2 14-13 14t-13-14Z', '#7c2140')}${shape('M-11 29.200q11 4 22 0l-1.500 4q-9 3-19 0Z', '#fff')}`;
  }
}

/** The bare head around 0 0, without ears hidden by hair: about 94 wide and 118 high. */
export function drawFace(look: Look, { turn, eyes, mouth }: Expression): string {
  const { skin } = look;
  const shift = turn * 11;
  const brows = mix(look.hairColor, '#2a1826', 0.35);
  const cheek = mix(skin, '#f0475c', 0.42);
  const ear = (side: number) =>
    Math.abs(turn) > 0.5 && Math.sign(turn) === side
      ? ''
      : `${ellipse([side * 46 - shift * 0.5, 6], 9, 12, skinShade(skin, side > 0 ? 0.16 : 0.06))}${ellipse([side * 47 - shift * 0.5, 7], 4, 6, skinShade(skin, 0.3))}`;
  return [
    ear(-1),
    ear(1),
    shape(HEAD, gradient(mix(skin, '#fff1dc', 0.12), skinShade(skin, 0.14), 'slant')),
    group(
      `translate(${shift} 0)`,
      ellipse([-27, 22], 10, 7, cheek, 'opacity=".4"'),
      ellipse([27, 22], 10, 7, cheek, 'opacity=".4"'),
      line('M-27-12Q-21-18-12-15M27-12Q21-18 12-15', brows, 4),
      drawEye(-19, eyes, look.body === 'body_02'),
      drawEye(19, eyes, look.body === 'body_02'),
      group(
        `translate(${shift * 0.25} 0)`,
        line('M-3 18q4 4 7-.5', skinShade(skin, 0.42), 3),
        drawMouth(mouth, skin),
      ),
    ),
  ].join('');
}
