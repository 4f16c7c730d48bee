/** `reach` is how far down the leg they go: 1 is the ankle. */
export interface Bottom {
  color: string;
  /**
   * The knee sits at 0.5, because `cut` in legs.ts spends the first half on the thigh and the
   * second on the shin: 0.42 stops 84% down the thigh, and 0.93 stops 86% down the shin.
   */
  reach: number;
  width: 'slim' | 'straight' | 'wide';
  /**
   * Replaces the two trouser tubes with one `drawSkirt` outline, whose hem stays below the knee
   * even at a low `reach`.
   */
  isSkirt?: boolean;
  cuffColor?: string;
  patternColor?: string;
}

/**
 * `drawLegs` falls back to `bottom_01` for an unknown key, so that entry has to stay.
 */
export const BOTTOMS: Readonly<Record<string, Bottom>> = {
  outfit_urbanite: { color: '#3a3f6b', reach: 0.93, width: 'straight', cuffColor: '#2c2f54' },
  outfit_portland: { color: '#4f77b5', reach: 0.88, width: 'straight', cuffColor: '#a9c4ea' },
  outfit_spring_cleaning_2025_hoodie: { color: '#fbd97a', reach: 0.96, width: 'wide', cuffColor: '#8fb0f5' },
  bottom_01: { color: '#f3f1f1', reach: 0.96, width: 'straight' },
  bottom_02: { color: '#2e2e34', reach: 0.97, width: 'slim' },
  bottom_03: { color: '#f3f1f1', reach: 0.42, width: 'wide' },
  bottom_04: { color: '#956f4d', reach: 0.45, width: 'wide', isSkirt: true },
  bottom_05: { color: '#095fad', reach: 0.9, width: 'straight', cuffColor: '#a9c4ea' },
  bottom_06: { color: '#956f4d', reach: 1, width: 'wide' },
  bottom_07: { color: '#2e2e34', reach: 0.8, width: 'wide', isSkirt: true },
  bottom_spring_cleaning_2025: { color: '#f6ead0', reach: 0.97, width: 'wide', patternColor: '#f2b532' },
};
