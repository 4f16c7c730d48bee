export function formatTimeZero(count: number): string {
  return count < 10 ? `0${count}` : String(count);
}

/** Rounds halves up on every engine; `toFixed` alone leaves that open. */
function toRounded(count: number, unit: number, decimals: number): string {
  const scale = 10 ** decimals;
  return (Math.round((count * scale) / unit) / scale).toFixed(decimals);
}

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

export function formatLeaderPosition(position: number): string {
  return position + getOrdinal(position);
}

/** "1,000,005". Numbers from a thousand million up have no separators. */
export function formatNumberToString(count: number): string {
  const digits = String(count);
  return count < 1000 || count >= 1_000_000_000 ? digits : digits.replace(/\B(?=(\d{3})+$)/g, ',');
}

/** "999", "1K", "2M", always rounded down. */
export function formatNumberToStringRounded(count: number): string {
  if (count < 1000 || count >= 1_000_000_000) {
    return String(count);
  }
  return count < 1_000_000 ? `${Math.floor(count / 1000)}K` : `${Math.floor(count / 1_000_000)}M`;
}

/** "1000", "1k", "2m". */
export function formatStringfromCount(count: number, decimals = 0): string {
  if (count > 1_000_000) {
    return `${toRounded(count, 1_000_000, decimals)}m`;
  }
  return count > 1000 ? `${toRounded(count, 1000, decimals)}k` : String(count);
}

/** "0 days", "1 day", "1.5k plays". A word that already ends in "s" stays as it is. */
export function formatPluralString(count: number, word = ''): string {
  const words = word === '' || count === 1 || word.endsWith('s') ? word : `${word}s`;
  if (count >= 1000) {
    return `${toRounded(count, 1000, count % 1000 >= 100 ? 1 : 0)}k ${words}`;
  }
  return `${count} ${words}`;
}
