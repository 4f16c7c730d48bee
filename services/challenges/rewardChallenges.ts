/*
 * Gives out badges and treasure chests some hours after a challenge has ended. An hourly job finds
 * the challenges that are due, and `reward` ranks their members on each board before it writes
 * anything. All listed members get a badge, and places on the boards only decide whether it is
 * gold. The chest depends on total XP, even where the ranking goes by minutes.
 */
import { isMultipleRanking } from '@/data/challenges/contract/challengeProgress';
import { ChallengeNonInstrument, ChallengeVersion } from '@/data/challenges/contract/challenges';
import type { ChallengeBadge } from '@/data/progress/contract/badges';
import { Consumable, Currency } from '@/data/shop/contract/items';
import { ALL_INSTRUMENTS } from '@/data/users/contract/instruments';
import { HOUR } from '@/format/durations';
import { toPage } from '../functions/page';
import { addReward } from '../progress/inventory';
import { fromTenths } from '../progress/xpRules';
import type { Services } from '../Services';
import { getBoardFigure, listChallengeMembers, type StoredChallenge } from './challengeRecords';

const { SingleLeaderboardMinutes } = ChallengeVersion;

/** Studios opened before the end still count, and no studio runs longer than this. */
const LAST_STUDIOS_MS = 3 * HOUR;
/**
 * Counted per board, so a challenge with several boards can give out more than ten gold badges.
 */
const GOLD_PLACES = 10;

/** The XP needed for each chest. The app lists the same figures in the rules of every challenge. */
const CHESTS = [
  { xp: 6000, metal: 'Gold', tokens: 150, itemType: Consumable.FireglowOrb },
  { xp: 4000, metal: 'Silver', tokens: 100, itemType: Consumable.Potion },
  { xp: 2500, metal: 'Bronze', tokens: 50, itemType: Consumable.Firework },
];

/** After a challenge, its members receive badges, in gold for the best of each leaderboard, and treasure chests. */
export function rewardChallenges({ store, jobs }: Pick<Services, 'store' | 'jobs'>): void {
  const reward = (challengeId: string, challenge: StoredChallenge, time: Date) => {
    const { name = '', bio = '', avatarUrl = '', version = SingleLeaderboardMinutes } = challenge;
    const members = listChallengeMembers(store, challengeId);
    const findBest = (board: string) => {
      // Members without any progress on a board can't win gold there, even if fewer than ten
      // others compete.
      const ranked = members.filter((member) => getBoardFigure(member, version, board) > 0);
      // The uid tells members with equal figures apart, so the order doesn't depend on how they
      // were listed.
      const placeOf = (member: (typeof ranked)[number]) =>
        [getBoardFigure(member, version, board), member.uid] as const;
      return toPage(ranked, placeOf, undefined, GOLD_PLACES).page;
    };
    // Without multiple rankings one pass is enough, and `getBoardFigure` ignores the board's name.
    const boards = isMultipleRanking(version) ? [...ALL_INSTRUMENTS, ChallengeNonInstrument.Listening] : [''];
    // The set compares objects by identity, so it must hold the same member objects that the loop
    // below goes through.
    const best = new Set(boards.flatMap(findBest));

    jobs.forEach(members, (member) => {
      const xpCount = fromTenths(member.progressXp);
      // The challenge id is the document id, so a member has at most one badge per challenge, and
      // rewarding again would overwrite it.
      store.set(`users/${member.uid}/user_badges/${challengeId}`, {
        badgeType: 'challenge',
        challengeId,
        name,
        bio,
        avatarUrl,
        isShiny: best.has(member),
        xpCount,
        timeCreated: time,
        isSeen: false,
      } satisfies Omit<ChallengeBadge, 'id'> & { isSeen: boolean });
      // Takes the first match, so `CHESTS` must stay sorted from the highest XP down. 4500 XP
      // misses 6000 and gets the silver chest with 100 tokens and a potion; below 2500 there is
      // none.
      const chest = CHESTS.find(({ xp }) => xpCount >= xp);
      if (!chest) return;
      const { metal, tokens, itemType } = chest;
      const items = [
        { itemType: Currency.Token, count: tokens },
        { itemType, count: 1 },
      ];
      const present = {
        title: `${metal} treasure chest`,
        description: `You earned it in ${name}.`,
        imageUrl: `/design/oka-images/webp/shop/chest_${metal.toLowerCase()}.webp`,
        items,
      };
      addReward(store, member.uid, { source: 'challenge', rewardId: challengeId, ...present });
    });
  };

  jobs.add({
    name: 'challenge rewards',
    every: HOUR,
    missed: 'each',
    run(due) {
      for (const { id, data } of store.all<StoredChallenge>('challenges')) {
        // Exactly one hourly run falls into this window. For an end at 12:00, the run at 14:00
        // gives -1, 15:00 gives 0 and pays out, and 16:00 gives 1. A run left out would cost the
        // members their rewards.
        const hoursAgo = (due.getTime() - data.timeEnded.getTime() - LAST_STUDIOS_MS) / HOUR;
        if (hoursAgo >= 0 && hoursAgo < 1) reward(id, data, due);
      }
    },
  });
}
