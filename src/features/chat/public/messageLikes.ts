import type { LoungeMessageRecord, Reactions } from '@/data/contract/HighlightRecord';

export const isLikedBy = ({ reactions }: Pick<LoungeMessageRecord, 'reactions'>, uid: string): boolean =>
  reactions.like.some(({ uuid }) => uuid === uid);

/** Changes only the user's own entry, since others may have liked the message meanwhile. */
export function withLike(
  { like = [], remove = [], reply = [] }: Partial<Reactions>,
  uid: string,
  isLiked: boolean,
): Reactions {
  const others = like.filter(({ uuid }) => uuid !== uid);
  return { like: isLiked ? [...others, { uuid: uid, actionTimetoken: '' }] : others, remove, reply };
}
