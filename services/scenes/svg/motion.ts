/*
 * Wraps SVG content in groups that CSS animates. `animate` writes the class, the duration and any
 * custom properties inline, while the keyframes that read them are in MOTION_STYLES, so nothing
 * moves unless those styles are present too.
 */
import { at, group, type Point, round } from './shapes';

function animate(kind: string, content: string, seconds: number, values = '', delay = 0): string {
  // The delay is negated, so the animation starts at once but partway through. Equal parts with
  // different delays then move out of step without first standing still.
  const wait = delay ? `;animation-delay:${round(-delay)}s` : '';
  return `<g class="${kind}" style="animation-duration:${round(seconds)}s${values && `;${values}`}${wait}">${content}</g>`;
}

export function swing(pivot: Point, degrees: number, seconds: number, content: string, delay = 0): string {
  const [x, y] = pivot;
  // The outer group moves the pivot to 0 0, the animated one turns around it, and the inner one
  // moves the content back. They stay separate because a CSS transform replaces the transform
  // attribute on the same element.
  return group(
    `translate(${at(pivot)})`,
    animate(
      'swing',
      group(`translate(${at([-x, -y])})`, content),
      seconds,
      `--by:${round(degrees)}deg`,
      delay,
    ),
  );
}

/** Moves the content back and forth by this distance. */
export function drift([x, y]: Point, seconds: number, content: string, delay = 0): string {
  return animate('drift', content, seconds, `--x:${round(x)}px;--y:${round(y)}px`, delay);
}

export function blink(content: string): string {
  return animate('blink', content, 5.2);
}

export function twinkle(seconds: number, content: string, delay = 0): string {
  return animate('twinkle', content, seconds, '', delay);
}

export function rise(seconds: number, content: string, delay = 0): string {
  return animate('rise', content, seconds, '', delay);
}

/**
 * The rule for reduced motion has to stay last: its selectors are no more specific than those
 * above, so order decides.
 */
export const MOTION_STYLES = `
.swing,.drift,.twinkle{animation-timing-function:ease-in-out;animation-iteration-count:infinite;animation-direction:alternate}
.swing{animation-name:swing}.drift{animation-name:drift}.twinkle{animation-name:twinkle}
.blink{animation:blink infinite;transform-box:fill-box;transform-origin:center}
.rise{animation:rise linear infinite}
@keyframes swing{from{transform:rotate(calc(var(--by)*-1))}to{transform:rotate(var(--by))}}
@keyframes drift{to{transform:translate(var(--x),var(--y))}}
@keyframes twinkle{to{opacity:.35}}
@keyframes blink{0%,94%,100%{transform:scaleY(1)}97%{transform:scaleY(.08)}}
@keyframes rise{0%{transform:translate(0,30px) scale(.6);opacity:0}20%{opacity:1}60%{transform:translate(14px,-40px) scale(1);opacity:1}100%{transform:translate(-6px,-110px) scale(1.05);opacity:0}}
@media (prefers-reduced-motion:reduce){.swing,.drift,.twinkle,.blink,.rise{animation:none}}
`;
