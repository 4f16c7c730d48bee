/*
 * Draws the head, ears and features for a given look and expression, using colours derived from
 * the skin and hair colours. The head outline itself stays put: a turn is suggested by sliding the
 * features towards one side and the ears the other way. Eyes and mouth are picked by name from
 * fixed shapes, with the eyes wrapped in a blink unless they are closed. The fringe outline passed
 * in is reused as a shadow, clipped to the head so that it doesn't fall outside the face.
 */
import { mix } from '../svg/colors';
import { blink } from '../svg/motion';
import { glow, gradient } from '../svg/paints';
import { ellipse, group, line, place, shape, strokes } from '../svg/shapes';
import type { Look } from './Look';

export interface Expression {
  /** Where the head faces: -1 is fully to the viewer's left, 1 to the right. */
  turn: number;
  eyes: 'open' | 'closed' | 'down';
  mouth: 'smile' | 'sing' | 'blow' | 'calm';
}

/**
 * Both outlines share their upper half and differ from the cheeks down. They serve as the painted
 * head and again as the clip for the hair's shadow.
 */
const HEADS: Readonly<Record<Look['body'], string>> = {
  body_01:
    'M-47-12C-48-46-28-63 0-63S48-46 47-12C48 6 47 20 40 33 30 49 14 57 0 57S-30 49-40 33C-47 20-48 6-47-12Z',
  body_02:
    'M-47-12C-48-46-28-63 0-63S48-46 47-12C48 6 46 18 37 32 26 48 11 57 0 57S-26 48-37 32C-46 18-48 6-47-12Z',
};

const INK = '#2a1420';

/**
 * Shades by mixing towards a dark red instead of black, which keeps skin warm. A larger `share` is
 * darker; arms, hands, legs and torso use it too, so a change here shows on all visible skin.
 */
export const skinShade = (skin: string, share = 0.2) => mix(skin, '#8a2440', share);

/** Draws the eye on the right. The other one is its mirror image. */
function drawEye(side: -1 | 1, { body, skin, hairColor }: Look, eyes: Expression['eyes']): string {
  const hasLashes = body === 'body_02';
  // Eye colour has no setting of its own: it is the hair colour pulled 55% of the way to brown.
  const iris = mix(hairColor, '#6e3d1c', 0.55);
  // Flips the content for the left eye. Only the white, lid and lashes go through it; iris, pupil
  // and highlights do not, so the light falls on the same side of both eyes.
  const mirror = (content: string) => `<g transform="scale(${side} 1)">${content}</g>`;
  // Closed eyes return early and so are not wrapped in `blink`.
  if (eyes === 'closed') {
    return mirror(
      shape('M-11 3Q0 14 12 3Q1 9-11 3Z', INK) +
        (hasLashes ? line('M9 7L14 10M4.500 9.500L7 13.500', INK, 2) : '') +
        shape(strokes(1.4, [-10, -4, 1, -11, 12, -3]), skinShade(skin, 0.36)),
    );
  }
  const isDown = eyes === 'down';
  // The lowered lid has a skin-coloured part that covers the upper eye, with the ink line along
  // its lower edge. The open lid is an ink line with a crease above it.
  const lid = isDown
    ? shape('M-11.500 2C-10-11 10-13 12 1Q1 5-11.500 2Z', skinShade(skin, 0.1)) +
      shape('M-12 1.500Q1 8 12.500 .5Q12 5 1 6.500T-12 1.500Z', INK)
    : shape(
        'M-12.500 3.500C-11-11.500 9-13.500 13-1.500Q13.500 1 11.800 2C9-9.500-8-9.500-12.500 3.500Z',
        INK,
      ) + shape(strokes(1.2, [-9, -9.5, 2, -17, 12, -8]), skinShade(skin, 0.36));
  const lashes = hasLashes
    ? shape(isDown ? 'M9 3Q13 4 17 2Q14 7 8 6Z' : 'M8-8Q13-7.500 16.500-9.500Q15.500-3 11.500 1.500Z', INK)
    : '';
  // The lid is painted after the iris and pupil, so it cuts off their tops. Looking down moves the
  // iris centre from 1.5 to 5 and flattens it from 8.6 to 6.5, and the two highlights are left
  // out.
  return blink(
    [
      mirror(shape('M-11.500 3C-10-11 9-13 12 1 11 12-9 14-11.500 3Z', gradient('#e9dfe6', '#ffffff'))),
      ellipse(
        [0, isDown ? 5 : 1.5],
        7.6,
        isDown ? 6.5 : 8.6,
        gradient(mix(iris, INK, 0.5), mix(iris, '#ffc98a', 0.22)),
      ),
      ellipse([0, isDown ? 5 : 1], 3.8, isDown ? 3.8 : 4.6, INK),
      mirror(lid + lashes),
      isDown
        ? ''
        : ellipse([-2.8, -2.6], 2.7, 2.9, '#fff') + ellipse([3, 5], 1.4, 1.4, '#fff', 'opacity=".7"'),
    ].join(''),
  );
}

/**
 * Each case returns its own shapes, stacked from the outermost inwards, so lips or the dark of the
 * mouth must come before tongue and teeth. A new kind of mouth needs a case here, as there is no
 * default.
 */
function drawMouth(mouth: Expression['mouth'], skin: string): string {
  const lips = mix(skin, '#a02a48', 0.5);
  const depth = '#6d1d36';
  const chin = shape('M-7 47Q0 50 7 47Q0 53-7 47Z', skinShade(skin, 0.22));
  switch (mouth) {
    case 'sing':
      return (
        ellipse([0, 34], 10.5, 12, lips) +
        ellipse([0, 34], 8, 9.8, depth) +
        shape('M-6.800 29Q0 24 6.800 29Q0 32-6.800 29Z', '#fff') +
        ellipse([0, 40], 5.2, 3.2, '#e8707f')
      );
    case 'blow':
      return ellipse([0, 32.5], 6, 4.8, lips) + shape('M-5 32Q0 35 5 32Q0 30-5 32Z', depth);
    case 'calm':
      return (
        shape('M-12 31Q-4 30 0 31.500 4 30 12 31Q6 39.500 0 39.500T-12 31Z', lips) +
        shape('M-13 30.500Q0 37 13 30.500Q0 34-13 30.500Z', mix(lips, depth, 0.7)) +
        chin
      );
    case 'smile':
      return [
        shape('M-13.500 28Q0 32.500 13.500 28Q12 43.500 0 43.500T-13.500 28Z', depth),
        shape('M-7.500 40.500Q0 34 7.500 40.500Q4 43.300 0 43.300T-7.500 40.500Z', '#e8707f'),
        shape('M-12.200 29Q0 33 12.200 29Q11.500 32.600 10 34 0 37-10 34-11.500 32.600-12.200 29Z', '#fff'),
        shape(strokes(1.5, [-15, 27, 0, 34, 15, 27]), lips),
        shape(strokes(1.3, [-8, 44.5, 0, 48.5, 8, 44.5]), lips),
      ].join('');
  }
}

/** The head without hair, centred on 0 0, about 94 wide and 120 high. `hair` casts a shadow on it. */
export function drawFace(look: Look, { turn, eyes, mouth }: Expression, hair: string): string {
  const { skin, body } = look;
  // The features move up to 11 units either way, so a turn of 0.5 shifts them by 5.5.
  const shift = turn * 11;
  const brows = mix(look.hairColor, INK, 0.35);
  // The ear on the side the head faces disappears once the turn passes 0.5; at exactly 0.5 both
  // are still drawn. Ears move against the features by half the shift: at a turn of 0.6 the right
  // ear is gone and the left one moves from -46 to -49.3.
  const ear = (side: number) =>
    Math.abs(turn) > 0.5 && Math.sign(turn) === side
      ? ''
      : ellipse([side * 46 - shift * 0.5, 6], 9, 12.5, skinShade(skin, side > 0 ? 0.2 : 0.06)) +
        ellipse([side * 47 - shift * 0.5, 7], 4.4, 7, skinShade(skin, 0.34));
  const blush = mix(skin, '#ff3d5a', 0.5);
  // Ears come first so that the head covers their inner halves. Nose and mouth sit in a nested
  // group that adds a quarter of the shift, so at a full turn they move 13.75 while the eyes move
  // 11, which gives the face some depth. The hair's shadow is last, offset by 3 and 6, and so also
  // darkens brows and eyes where the fringe overhangs them.
  return [
    ear(-1),
    ear(1),
    shape(HEADS[body], gradient(mix(skin, '#ffd9ac', 0.24), skinShade(skin, 0.1), 'slant')),
    // The cheek away from the light, with a little reflected light at its edge.
    shape(
      'M47-30C49 6 46 22 37 34 27 49 12 56 2 56 22 50 33 34 36 12 38-4 40-18 47-30Z',
      skinShade(skin, 0.4),
      'opacity=".3"',
    ),
    ellipse([-26 + shift, 23], 15, 12, glow(blush, 0.42)),
    ellipse([27 + shift, 23], 15, 12, glow(blush, 0.42)),
    group(
      `translate(${shift} 0)`,
      shape('M-33-14Q-25-25-10-18.500Q-9-15-12-14.500-24-19-33-14Z', brows),
      shape('M33-14Q25-25 10-18.500Q9-15 12-14.500 24-19 33-14Z', brows),
      place([-20, 3], drawEye(-1, look, eyes)),
      place([20, 3], drawEye(1, look, eyes)),
      group(
        `translate(${shift * 0.25} 0)`,
        shape(strokes(2.2, [-6, 17.5, 1, 24, 7, 16.5]), skinShade(skin, 0.5)),
        shape(strokes(1.6, [-2.5, 5, -3.5, 11, -2, 15]), '#fff2dc', 'opacity=".5"'),
        drawMouth(mouth, skin),
      ),
    ),
    `<clipPath id="head-${body}"><path d="${HEADS[body]}"/></clipPath>`,
    `<g clip-path="url(#head-${body})">${shape(hair, mix(skin, '#3c1236', 0.62), 'transform="translate(3 6)" opacity=".34"')}</g>`,
  ].join('');
}
