import { type Stored, toXp } from '@/data/contract/storedValues';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { DocumentData } from '@/platform/database/Database';

/** The weekly leagues from lowest to highest. Rank 1 is "Crystal". */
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

/** Users without a league (rank 0) are about to enter the lowest one. */
export function formatRankToString(rank: number): string {
  return LEAGUES[Math.max(rank, 1) - 1] ?? '';
}

/** Indexed by rank - 1. The first `top` members of a set advance, and those below place `bottom` are relegated. */
export const RANK_CUTTOFF = [
  { top: 20, bottom: 30 },
  { top: 15, bottom: 23 },
  { top: 10, bottom: 23 },
  { top: 7, bottom: 23 },
  { top: 7, bottom: 23 },
  { top: 7, bottom: 23 },
  { top: 7, bottom: 23 },
  { top: 7, bottom: 23 },
  { top: 5, bottom: 23 },
  { top: 0, bottom: 23 },
] as const;

/** Added to the user's earned items when the league is first opened. After that, leagues need no introduction. */
export const FTE_LEAGUE = 'fte-league';

/** Leagues start on Sundays at midnight UTC. */
export const getLeagueEnd = (now: Date): Date =>
  new Date(Date.UTC(now.getUTCFullYear(), now.getUTCMonth(), now.getUTCDate() + 7 - now.getUTCDay()));

export interface LeagueMemberRecord {
  uid: string;
  /** XP earned in the league this week. */
  progressXp: number;
}

export const leagueMemberConverter = (data: DocumentData, uid: string): LeagueMemberRecord => ({
  uid,
  progressXp: toXp((data as Stored<LeagueMemberRecord>).progressXp),
});

export type LeagueMember = LeagueMemberRecord & PublicUser;
