import { CROWD } from '../seed/crowd';
import { MEMBERS } from '../seed/people';
import type { Random } from '../seed/random';
import { ANSWERS, NEWS, REPLIES } from './chatLines';
import { makeDeck } from './makeDeck';

/** Who talks unasked. Accounts with a role are meant for signing in, and do nothing by themselves. */
export const TALKERS = [...MEMBERS, ...CROWD].filter(({ role }) => !role).map(({ uid }) => uid);

const isAny = () => true;

/** What seeded members say; no line comes back before the others have had their turn. */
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
