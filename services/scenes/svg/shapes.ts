export type Point = readonly [x: number, y: number];

/** Drawings hold thousands of numbers, and a tenth of a unit is finer than any phone shows. */
export function round(value: number): string {
  return String(Math.round(value * 10) / 10);
}

export function at([x, y]: Point): string {
  return `${round(x)} ${round(y)}`;
}

export function along([ax, ay]: Point, [bx, by]: Point, share: number): Point {
  return [ax + (bx - ax) * share, ay + (by - ay) * share];
}

/** The point at a distance from another one. Degrees count clockwise from the right. */
export function step([x, y]: Point, degrees: number, distance: number): Point {
  const angle = (degrees * Math.PI) / 180;
  return [x + Math.cos(angle) * distance, y + Math.sin(angle) * distance];
}

export function angleBetween([ax, ay]: Point, [bx, by]: Point): number {
  return (Math.atan2(by - ay, bx - ax) * 180) / Math.PI;
}

export function shape(path: string, fill: string, extra = ''): string {
  return `<path d="${path}" fill="${fill}"${extra && ` ${extra}`}/>`;
}

export function line(path: string, color: string, width: number, extra = ''): string {
  return `<path d="${path}" fill="none" stroke="${color}" stroke-width="${round(width)}" stroke-linecap="round" stroke-linejoin="round"${extra && ` ${extra}`}/>`;
}

export function ellipse([x, y]: Point, rx: number, ry: number, fill: string, extra = ''): string {
  return `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(rx)}" ry="${round(ry)}" fill="${fill}"${extra && ` ${extra}`}/>`;
}

export function box(
  [x, y]: Point,
  width: number,
  height: number,
  fill: string,
  radius = 0,
  extra = '',
): string {
  return `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" rx="${round(radius)}" fill="${fill}"${extra && ` ${extra}`}/>`;
}

export function group(transform: string, ...content: string[]): string {
  return `<g transform="${transform}">${content.join('')}</g>`;
}

/** Moves a drawing made around 0 0 to its place, where it is rotated and scaled. */
export function place([x, y]: Point, content: string, degrees = 0, scale = 1): string {
  const turn = degrees ? ` rotate(${round(degrees)})` : '';
  const size = scale === 1 ? '' : ` scale(${Math.round(scale * 1000) / 1000})`;
  return group(`translate(${at([x, y])})${turn}${size}`, content);
}

/** The outline of two discs and the space between them, for limbs, fingers and tubes. */
export function capsule(from: Point, fromRadius: number, to: Point, toRadius: number): string {
  const distance = Math.hypot(to[0] - from[0], to[1] - from[1]);
  if (distance <= Math.abs(fromRadius - toRadius)) {
    const [[x, y], r] = fromRadius > toRadius ? [from, fromRadius] : [to, toRadius];
    return `M${at([x - r, y])}a${round(r)} ${round(r)} 0 1 1 ${round(2 * r)} 0a${round(r)} ${round(r)} 0 1 1 ${round(-2 * r)} 0Z`;
  }
  const heading = angleBetween(from, to);
  const spread = (Math.acos((fromRadius - toRadius) / distance) * 180) / Math.PI;
  const arc = (radius: number, isLarge: boolean, end: Point) =>
    `A${round(radius)} ${round(radius)} 0 ${isLarge ? 1 : 0} 0 ${at(end)}`;
  return [
    `M${at(step(from, heading + spread, fromRadius))}`,
    `L${at(step(to, heading + spread, toRadius))}`,
    arc(toRadius, spread > 90, step(to, heading - spread, toRadius)),
    `L${at(step(from, heading - spread, fromRadius))}`,
    arc(fromRadius, spread < 90, step(from, heading + spread, fromRadius)),
    'Z',
  ].join('');
}

/** A curve: its start, its control point and its end. */
export type Stroke = readonly [x: number, y: number, bendX: number, bendY: number, toX: number, toY: number];

/** The outlines of strokes that taper at both ends, for strands of hair, folds and reflections. */
export function strokes(width: number, ...list: readonly Stroke[]): string {
  return list
    .map(([x, y, bendX, bendY, toX, toY]) => {
      const across = angleBetween([x, y], [toX, toY]) + 90;
      const bend = (side: number) => at(step([bendX, bendY], across, side * width));
      return `M${at([x, y])}Q${bend(1)} ${at([toX, toY])}Q${bend(-1)} ${at([x, y])}Z`;
    })
    .join('');
}

/** A round shape with a scalloped edge, for curls, clouds and bushes. */
export function puff([x, y]: Point, rx: number, ry: number, bumps: number, startDegrees = 0): string {
  const corners = Array.from({ length: bumps }, (_, index): Point => {
    const angle = ((startDegrees + (index * 360) / bumps) * Math.PI) / 180;
    return [x + Math.cos(angle) * rx, y + Math.sin(angle) * ry];
  });
  const radius = round((Math.PI * (rx + ry)) / bumps / 1.8);
  const arcs = [...corners.slice(1), ...corners.slice(0, 1)].map(
    (corner) => `A${radius} ${radius} 0 0 1 ${at(corner)}`,
  );
  return `M${at(corners[0] ?? [x, y])}${arcs.join('')}Z`;
}
