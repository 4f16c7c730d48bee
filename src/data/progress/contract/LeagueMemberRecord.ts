import type { Stored } from '@/data/contract/Stored';
import { toXp } from '@/data/contract/toXp';
import type { DocumentData } from '@/platform/database/Database';

export interface LeagueMemberRecord {
  uid: string;
  /** Earned in the league this week. */
  progressXp: number;
}

export const leagueMemberConverter = (data: DocumentData, uid: string): LeagueMemberRecord => ({
  uid,
  progressXp: toXp((data as Stored<LeagueMemberRecord>).progressXp),
});
