import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';

type Replies = readonly LoungeMessageRecord[];

/** Adds replies to those that are held, each once and the newest last. */
export function joinReplies(held: Replies, more: Replies): Replies {
  const known = new Set(more.map(({ id }) => id));
  return [...held.filter(({ id }) => !known.has(id)), ...more].sort(
    (one, other) => Number(one.timeCreated) - Number(other.timeCreated),
  );
}
