export enum WorkType {
  Unknown = -1,
  Music = 0,
  Technique = 1,
}

/** Counts the works of a type, also as a text: "1 piece", "3 techniques". */
export function formatWorksCount(
  works: readonly { songType: number }[],
  type: WorkType,
): { count: number; description: string } {
  const count = works.filter(({ songType }) => songType === type).length;
  const word = type === WorkType.Music ? 'piece' : 'technique';
  return { count, description: `${count} ${word}${count === 1 ? '' : 's'}` };
}
