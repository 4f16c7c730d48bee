import { fold } from '@/format/fold';

const toWords = (text: string): string[] => fold(text).match(/[\p{L}\p{N}]+/gu) ?? [];

/** Matches if each word of the query begins a word of the text, like the hosted search services. */
export function makeFinder(query: string): (text: string) => boolean {
  const wanted = toWords(query);
  return (text) => {
    const words = toWords(text);
    return wanted.every((start) => words.some((word) => word.startsWith(start)));
  };
}
