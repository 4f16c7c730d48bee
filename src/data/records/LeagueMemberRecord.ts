/*
 * Turns a stored league document into a typed record; the uid comes from the argument, not from
 * the document's data.
 */
import type { DocumentData } from '@/platform/database/Database';
import type { Stored } from './Stored';
import { toXp } from './toXp';

export interface LeagueMemberRecord {
  uid: string;
  /** Earned in the league this week. */
  progressXp: number;
}

export const leagueMemberConverter = (data: DocumentData, uid: string): LeagueMemberRecord => ({
  uid,
  progressXp: toXp((data as Stored<LeagueMemberRecord>).progressXp),
});
