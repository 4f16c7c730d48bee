const DIRECTIONS = {
  down: 'x1="0" y1="0" x2="0" y2="1"',
  across: 'x1="0" y1="0" x2="1" y2="0"',
  slant: 'x1="0" y1="0" x2="1" y2="1"',
} as const;

/**
 * The name of a gradient describes it completely, so that drawings needn't keep a list of them. `withPaints`
 * adds the definitions.
 */
export function gradient(from: string, to: string, direction: keyof typeof DIRECTIONS = 'down'): string {
  return `url(#${direction}-${from.slice(1)}-${to.slice(1)})`;
}

/** Fades from the middle outwards. */
export function glow(color: string, strength = 0.6): string {
  return `url(#glow-${color.slice(1)}-${Math.round(strength * 100)})`;
}

/** Fades downwards from a solid top edge, or upwards from a solid bottom edge. */
export function fade(color: string, to: 'bottom' | 'top' = 'bottom', strength = 1): string {
  return `url(#fade-${to}-${color.slice(1)}-${Math.round(strength * 100)})`;
}

function definePaint(id: string): string {
  const [kind = '', first = '', second = '', strength = ''] = id.split('-');
  if (kind === 'glow') {
    const opacity = Number(second) / 100;
    return `<radialGradient id="${id}"><stop stop-color="#${first}" stop-opacity="${opacity}"/><stop offset=".45" stop-color="#${first}" stop-opacity="${Math.round(opacity * 42) / 100}"/><stop offset="1" stop-color="#${first}" stop-opacity="0"/></radialGradient>`;
  }
  if (kind === 'fade') {
    const ends = first === 'bottom' ? 'x1="0" y1="0" x2="0" y2="1"' : 'x1="0" y1="1" x2="0" y2="0"';
    return `<linearGradient id="${id}" ${ends}><stop stop-color="#${second}" stop-opacity="${Number(strength) / 100}"/><stop offset="1" stop-color="#${second}" stop-opacity="0"/></linearGradient>`;
  }
  const direction = DIRECTIONS[kind as keyof typeof DIRECTIONS];
  return `<linearGradient id="${id}" ${direction}><stop stop-color="#${first}"/><stop offset="1" stop-color="#${second}"/></linearGradient>`;
}

/** Adds the definition of each gradient that the drawing uses. */
export function withPaints(drawing: string): string {
  const ids = new Set(
    Array.from(drawing.matchAll(/url\(#((?:down|across|slant|glow|fade)-[^)]+)\)/g), ([, id]) => id ?? ''),
  );
  return `<defs>${[...ids].map(definePaint).join('')}</defs>${drawing}`;
}
