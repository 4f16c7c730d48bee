/**
 * Picks the English ending from the last two digits: 11 to 19 take "th", so 111 gives "th" but 121
 * "st".
 */
export function getOrdinal(count: number): 'st' | 'nd' | 'rd' | 'th' {
  const isTeen = Math.floor((count % 100) / 10) === 1;
  if (!isTeen && count % 10 === 1) {
    return 'st';
  }
  if (!isTeen && count % 10 === 2) {
    return 'nd';
  }
  return !isTeen && count % 10 === 3 ? 'rd' : 'th';
}
