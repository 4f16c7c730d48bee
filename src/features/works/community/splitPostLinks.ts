import type { Piece } from '@/features/chat/public/messageText';

/** "Op.28" and "9.30pm" aren't hosts, and what has an "@" is an e-mail address. */
const HOST = String.raw`(?:[\p{L}\d_-]+\.)+[a-z]{2,4}(?!\.?[\p{L}\d_-]|\S*@)`;
/** Names of pieces contain brackets and commas; what ends the sentence isn't part of the address. */
const REST = String.raw`(?:[^\s()]|\([^\s()]*\))*(?:[^\s().,:;!?…'"’”»>\]]|\([^\s()]*\))`;
const ADDRESS = new RegExp(
  String.raw`(?<![\p{L}\d_@./-])([Hh]ttps?://${REST}|${HOST}(?:(?=[/?#])${REST})?)`,
  'u',
);

/** Splits a post into its web addresses, which need no scheme here, and the text between them. */
export const splitPostLinks = (body: string): Piece[] =>
  body.split(ADDRESS).flatMap((text, index) => (text === '' ? [] : { text, isLink: index % 2 === 1 }));
