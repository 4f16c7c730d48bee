import type { Random } from '../random';

/** Draws items in roughly the same order each time, so that none repeats soon. Skips unwanted ones if it can. */
export function makeDeck<T>(items: readonly T[], random: Random): (isWanted: (item: T) => boolean) => T {
  const queue = random.sample(items);
  return (isWanted) => {
    const place = Math.max(0, queue.findIndex(isWanted));
    const [drawn] = queue.splice(place, 1) as [T];
    queue.splice(queue.length - random.between(0, Math.floor(queue.length / 3)), 0, drawn);
    return drawn;
  };
}
