/** The XP at which each of the ten levels begins. */
export const LEVEL_CAPS = [0, 2400, 6700, 10_700, 14_200, 42_700, 49_800, 132_700, 225_700, 432_500] as const;

export interface LevelProgress {
  levelCount: number;
  /** XP between this level and the next. At the last level, all of the user's XP. */
  levelXpCount: number;
  /** XP gained since the level began. At the last level, all of the user's XP. */
  xpCount: number;
}

export function formatLevel(xp: number): LevelProgress {
  const nextCap = LEVEL_CAPS.find((cap) => xp < cap);
  if (nextCap === undefined) {
    return { levelCount: LEVEL_CAPS.length, levelXpCount: xp, xpCount: xp };
  }
  const levelCount = LEVEL_CAPS.indexOf(nextCap);
  const start = LEVEL_CAPS[levelCount - 1] ?? 0;
  return { levelCount, levelXpCount: nextCap - start, xpCount: xp - start };
}
