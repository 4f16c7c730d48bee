import { toRounded } from './toRounded';

/** "0 days", "1 day", "1.5k plays". A word that already ends in "s" stays as it is. */
export function formatPluralString(count: number, word = ''): string {
  const words = word === '' || count === 1 || word.endsWith('s') ? word : `${word}s`;
  if (count >= 1000) {
    return `${toRounded(count, 1000, count % 1000 >= 100 ? 1 : 0)}k ${words}`;
  }
  return `${count} ${words}`;
}
