/** Names for screen readers, by colour id. */
const NAMES: Readonly<Record<string, string>> = {
  Paper: 'White',
  CosmicHaze: 'Black',
  Nova: 'Violet',
  Starflower: 'Blue',
  UnnamedGold: 'Gold',
  Callisto: 'Pink',
  UnnamedBrown: 'Brown',
  Neptune: 'Navy',
  haircolor_01: 'Grey',
  haircolor_02: 'Black',
  haircolor_03: 'Dark brown',
  haircolor_04: 'Red',
  haircolor_05: 'Brown',
  haircolor_06: 'Blond',
};

export const getColorName = (id: string): string => NAMES[id] ?? id;
