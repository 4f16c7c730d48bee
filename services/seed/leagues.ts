import { DAY } from '@/format/durations';
import { toTenths } from '../progress/xpRules';
import { CROWD } from './crowd';
import { MEMBERS, type Person } from './people';
import type { PlayedStudio } from './playStudios';
import type { Documents } from './SeedData';

const MAIN_LEAGUE = 4;
const MAIN_SET_SIZE = 30;
/** For people of the crowd who don't fit into the main set. */
const OTHER_LEAGUES = [1, 2, 3, 5, 6] as const;

/** Most people share one league, so that there is a race. Newcomers start at the bottom. */
function getRank({ practice }: Person): number {
  if (practice.weeks < 1) return 1;
  return practice.weeks < 4 ? MAIN_LEAGUE - 1 : MAIN_LEAGUE;
}

const getSetId = (rank: number) => `league-${rank}-set-1`;

/** League weeks begin on Sunday at midnight UTC. Shortly after that, the seeded week still includes the day before. */
function getWeekStart(now: Date): number {
  const midnight = Math.floor(now.getTime() / DAY) * DAY;
  return Math.min(midnight - now.getUTCDay() * DAY, now.getTime() - 1.5 * DAY);
}

interface Standing {
  rank: number;
  rankMax: number;
  setId: string;
  setPosition: number;
}

export function makeLeagues(
  studios: readonly PlayedStudio[],
  now: Date,
): { documents: Documents; standings: ReadonlyMap<Person, Standing> } {
  const weekStart = getWeekStart(now);
  const thisWeek = studios.filter(({ start }) => start.getTime() >= weekStart);
  const documents: Documents = {};
  const standings = new Map<Person, Standing>();
  const countRacers = () =>
    [...standings.values()].filter(({ rank, setId }) => rank === MAIN_LEAGUE && setId !== '').length;

  for (const [index, person] of [...MEMBERS, ...CROWD].entries()) {
    const xp = [
      ...thisWeek.filter(({ author }) => author === person),
      ...thisWeek.flatMap(({ visits }) => visits).filter((visit) => visit.person === person),
    ].reduce((sum, item) => sum + item.xp, 0);
    const isRacer = xp > 0 && countRacers() < MAIN_SET_SIZE;
    const other = OTHER_LEAGUES[index % OTHER_LEAGUES.length] ?? 1;
    const rank = MEMBERS.includes(person) ? getRank(person) : isRacer ? MAIN_LEAGUE : other;
    const setId = xp > 0 ? getSetId(rank) : '';
    standings.set(person, { rank, rankMax: rank, setId, setPosition: rank > 1 ? (index % 9) + 1 : -1 });
    if (setId) {
      documents[`ranks/${rank}/sets/${setId}/set_users/${person.uid}`] = { progressXp: toTenths(xp) };
    }
  }
  return { documents, standings };
}
