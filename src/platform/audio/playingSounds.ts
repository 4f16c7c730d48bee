const playing = new Set<object>();
const watchers = new Set<(isAnyPlaying: boolean) => void>();

export function notePlaying(sound: object, isPlaying: boolean): void {
  const wasAnyPlaying = playing.size > 0;
  if (isPlaying) playing.add(sound);
  else playing.delete(sound);
  const isAnyPlaying = playing.size > 0;
  if (isAnyPlaying !== wasAnyPlaying) for (const onChange of [...watchers]) onChange(isAnyPlaying);
}

/** Reports when sounds of `openSound` start and stop, and at once if one is already playing. */
export function watchPlaying(onChange: (isAnyPlaying: boolean) => void): () => void {
  watchers.add(onChange);
  if (playing.size > 0) onChange(true);
  return () => void watchers.delete(onChange);
}
