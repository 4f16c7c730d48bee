/*
 * Joins a position to its English ending: 1 gives "1st", 12 gives "12th".
 */
import { getOrdinal } from './getOrdinal';

export function formatLeaderPosition(position: number): string {
  return position + getOrdinal(position);
}
