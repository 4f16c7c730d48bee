export interface Random {
  /** At least 0 and less than 1. */
  next(): number;
  /** A whole number from `low` to `high`, both included. */
  between(low: number, high: number): number;
  isLikely(chance: number): boolean;
  pick<T>(items: readonly T[]): T;
  /** Returns `count` different items, or all of them in random order. */
  sample<T>(items: readonly T[], count?: number): T[];
}

/** A 32-bit hash, always the same for the same text. */
export function hashText(text: string): number {
  let hash = 2_166_136_261;
  for (const character of text) hash = Math.imul(hash ^ character.charCodeAt(0), 16_777_619);
  return hash >>> 0;
}

/** A name always gives the same numbers, so that changing one part of the seeded data leaves the rest unchanged. */
export function createRandom(name: string): Random {
  let state = hashText(name);

  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296;
  };
  const between = (low: number, high: number) => low + Math.floor(next() * (high - low + 1));

  return {
    next,
    between,
    isLikely: (chance) => next() < chance,
    pick: <T>(items: readonly T[]) => {
      if (items.length === 0) throw new Error('Nothing to pick from');
      return items[between(0, items.length - 1)] as T;
    },
    sample: (items, count = items.length) =>
      items
        .map((item) => ({ item, place: next() }))
        .sort((a, b) => a.place - b.place)
        .slice(0, count)
        .map(({ item }) => item),
  };
}
