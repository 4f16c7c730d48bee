import type { Random } from '../random';
import { CROWD } from '../seed/crowd';
import { MEMBERS } from '../seed/people';
import { ANSWERS, NEWS, REPLIES } from './chatLines';
import { makeDeck } from './makeDeck';

/** Accounts with a role are there to sign in with, so they never act on their own. */
export const TALKERS = [...MEMBERS, ...CROWD].filter(({ role }) => !role).map(({ uid }) => uid);

const isAny = () => true;

/** A line doesn't repeat before most others have been used. */
export function makeSmallTalk(random: Random) {
  const [news, answer, reply] = [
    makeDeck(NEWS, random),
    makeDeck(ANSWERS, random),
    makeDeck(REPLIES, random),
  ];
  return {
    getNews: () => news(isAny),
    getAnswer: (body: string) => (body.includes('?') ? reply : answer)(isAny),
  };
}
