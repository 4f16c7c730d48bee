/** Without accents and capitals. */
export const fold = (text: unknown): string =>
  String(text ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

const toWords = (text: string): string[] => fold(text).match(/[\p{L}\p{N}]+/gu) ?? [];

/** Tells whether each word of the query begins a word of a text, as the hosted search services match them. */
export function makeFinder(query: string): (text: string) => boolean {
  const wanted = toWords(query);
  return (text) => {
    const words = toWords(text);
    return wanted.every((start) => words.some((word) => word.startsWith(start)));
  };
}
