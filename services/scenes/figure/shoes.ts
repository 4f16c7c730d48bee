/*
 * Draws one shoe as SVG markup from a table entry and an optional dye. The dye replaces only the
 * main colour, from which the gradient and some details are mixed; sole and sock keep theirs. The
 * kind sets how high the shoe reaches and which details it gets.
 */
import { lit, shaded } from '../svg/colors';
import { gradient } from '../svg/paints';
import { box, line, shape } from '../svg/shapes';

interface Shoe {
  color: string;
  sole: string;
  kind: 'sneaker' | 'highTop' | 'boot' | 'loafer';
  sockColor?: string;
}

/**
 * 'shoes_03' has to stay, since both `drawShoe` and `readLook` fall back on it.
 */
export const SHOES: Readonly<Record<string, Shoe>> = {
  outfit_urbanite: { color: '#fff6ea', sole: '#e8697b', kind: 'highTop' },
  outfit_portland: { color: '#8b5a3a', sole: '#3f2a26', kind: 'boot' },
  outfit_spring_cleaning_2025_hoodie: {
    color: '#8fb0f5',
    sole: '#fff6ea',
    kind: 'loafer',
    sockColor: '#fff6ea',
  },
  shoes_01: { color: '#3b9df8', sole: '#fff6ea', kind: 'sneaker', sockColor: '#fff6ea' },
  shoes_02: { color: '#2e2e34', sole: '#fff6ea', kind: 'highTop' },
  shoes_03: { color: '#fff6ea', sole: '#c9c3d8', kind: 'sneaker', sockColor: '#fff6ea' },
  shoes_04: { color: '#43394f', sole: '#241f30', kind: 'boot' },
  shoes_05: { color: '#6f3f34', sole: '#2d1c22', kind: 'loafer', sockColor: '#e8ac51' },
  shoes_06: { color: '#c25a95', sole: '#fff6ea', kind: 'sneaker', sockColor: '#ffe1f2' },
};

/** The ankle is at 0 0, the floor at y 26, and the toe points right. */
export function drawShoe(id: string, chosenColor: string | null): string {
  const { sole, kind, sockColor, color: ownColor } = SHOES[id] ?? (SHOES.shoes_03 as Shoe);
  const color = chosenColor ?? ownColor;
  const fill = gradient(lit(color, 0.2), shaded(color, 0.16));
  // Y grows downwards, so -24 puts a boot's edge 24 above the ankle, while a loafer's 4 lies below
  // it and bares more sock.
  const top = { sneaker: 1, loafer: 4, highTop: -14, boot: -24 }[kind];
  // Painted from back to front: the upper hides the lower part of the sock, and the sole, from y
  // 19, covers the upper's bottom edge at y 21.
  return [
    sockColor ? box([-11, -14], 22, 26, sockColor, 5) : '',
    shape(`M-14 ${top}H13V4C22 7 38 8 40 21H-16C-17 12-15 6-14 ${top}Z`, fill),
    kind === 'loafer'
      ? line('M10 8Q18 6 22 12', shaded(color, 0.3), 3)
      : line('M9 2l9-4M14 7l9-4', kind === 'boot' ? lit(color, 0.5) : sole, 2.6),
    kind === 'boot' ? '' : line('M34 15Q38 17 39 20', shaded(color, 0.2), 2.4),
    shape('M-17 19H40Q43 26 38 26H-15Q-19 25-17 19Z', sole),
  ].join('');
}
