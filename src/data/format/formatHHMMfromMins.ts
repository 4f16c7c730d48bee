/*
 * Shortens a length in minutes step by step: the longer it is, the less detail is shown.
 */
import { formatStringfromCount } from './formatStringfromCount';

/** "45m", "5h 12m", "150h", "2k h" */
export function formatHHMMfromMins(totalMinutes: number): string {
  if (totalMinutes < 0) {
    return '';
  }
  const hours = Math.floor(totalMinutes / 60);
  const minutes = Math.floor(totalMinutes % 60);
  // The limits themselves belong to the finer form: 1000 hours read "1000h", and 100 hours "100h
  // 0m".
  if (hours > 1000) {
    return `${formatStringfromCount(hours)} h`;
  }
  if (hours > 100) {
    return `${hours}h`;
  }
  return hours > 0 ? `${hours}h ${minutes}m` : `${minutes}m`;
}
