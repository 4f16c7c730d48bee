/** The weekly leagues, lowest first: rank 1 is "Crystal". */
export const LEAGUES = [
  'Crystal',
  'Onyx',
  'Bronze',
  'Silver',
  'Gold',
  'Platinum',
  'Sapphire',
  'Emerald',
  'Ruby',
  'Diamond',
] as const;

/** A user without a league yet (rank 0) is about to enter the lowest. */
export function formatRankToString(rank: number): string {
  return LEAGUES[Math.max(rank, 1) - 1] ?? '';
}
