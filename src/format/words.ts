import words from 'naughty-words/en.json';

/** What musicians and their friends write in all innocence. */
const INNOCENT = [
  'barenaked',
  'escort',
  'fingering',
  'girl on',
  'hard core',
  'hardcore',
  'octopussy',
  'scat',
  'strap on',
  'tainted love',
  'taste my',
  'tied up',
  'xx',
];

/**
 * The entries that chats mask, in the order in which they are tried. In an entry ".", "+" and "*" have their
 * meaning in patterns.
 */
export const offensiveWords: readonly string[] = words.filter((word) => !INNOCENT.includes(word));

export const CENSOR_EMOJIS = ['@', '#', '$', '%', '&', '*', '!', '?', '~'] as const;

function drawRun(): string {
  const length = 3 + Math.floor(Math.random() * 4);
  return Array.from({ length }, () => CENSOR_EMOJIS[Math.floor(Math.random() * CENSOR_EMOJIS.length)]).join(
    '',
  );
}

/** A word must stand alone; a pictograph takes its variation selector and skin tone along. */
function toPattern(entry: string): string {
  return /\p{Extended_Pictographic}/u.test(entry)
    ? `(?<!\\w)${entry}[\\uFE0E\\uFE0F]?[\\u{1F3FB}-\\u{1F3FF}]?(?!\\w)`
    : `\\b${entry}\\b`;
}

const patterns = offensiveWords.map(toPattern);
const anyEntry = new RegExp(patterns.join('|'), 'iu');

const splitWords = (text: string): string[] =>
  text.toLowerCase().match(/\w+|\p{Extended_Pictographic}/gu) ?? [];

const entryWords = offensiveWords.map(splitWords);

/** Long chats have many texts, and to search one for every entry takes long. */
function mayOffend(text: string): boolean {
  const words = new Set(splitWords(text));
  return entryWords.some((entry) => entry.every((word) => words.has(word)));
}

/** Masks offensive words. A word that returns in the text gets the same mask each time. */
export function censorText(text: string): string {
  if (!mayOffend(text) || !anyEntry.test(text)) {
    return text;
  }
  return patterns.reduce((masked, pattern) => {
    const run = drawRun();
    // A function, because a mask may hold "$&", which in a plain replacement stands for the word itself.
    return masked.replace(new RegExp(pattern, 'giu'), () => run);
  }, text);
}
