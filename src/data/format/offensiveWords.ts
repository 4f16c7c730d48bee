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
