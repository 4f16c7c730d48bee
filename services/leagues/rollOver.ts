import { LEAGUES, RANK_CUTTOFF } from '@/data/progress/contract/leagues';
import { DAY } from '@/format/durations';
import type { StoreWrite } from '../database/DocumentStore';
import type { StoredUser } from '../records';
import type { Services } from '../Services';
import { listSet, toSetPath } from './sets';

interface Competitor extends Pick<StoredUser, 'rank' | 'setId' | 'isOptOutLeague'> {
  rankMax?: number;
  /** The final place in last week's set, starting at 1, or -1 for none. */
  setPosition?: number;
  /** Moved up a league at the end of last week. */
  hasAdvanced?: boolean;
  /** Turned on Zen mode during the week, which costs one league. */
  hasLeftSet?: boolean;
}

const FIRST_SUNDAY = 3 * DAY;

function getNextRank({ rank = 1, isOptOutLeague, hasLeftSet }: Competitor, place: number): number {
  const { top, bottom } = RANK_CUTTOFF[rank - 1] ?? { top: 0, bottom: 0 };
  if (place < 1) return isOptOutLeague && !hasLeftSet ? rank : Math.max(1, rank - 1);
  if (place <= top) return Math.min(LEAGUES.length, rank + 1);
  return place > bottom ? Math.max(1, rank - 1) : rank;
}

/** Moves everybody to their league for the next week, and empties the sets. */
function rollOver({ store, jobs }: Pick<Services, 'store' | 'jobs'>): void {
  const sets = new Map<string, string[]>();
  const writes: StoreWrite[] = [];
  jobs.forEach(store.all<Competitor>('users'), ({ path, data }) => {
    const { rank, rankMax = rank, setId } = data;
    if (rank === undefined) return;
    let place = -1;
    if (setId) {
      const set = toSetPath(rank, setId);
      const members = sets.get(set) ?? listSet(store, set);
      sets.set(set, members);
      place = members.indexOf(path.split('/')[1] ?? '') + 1 || -1;
    }
    const next = getNextRank(data, place);
    writes.push({
      kind: 'update',
      path,
      data: {
        rank: next,
        rankMax: Math.max(next, rankMax ?? 1),
        setPosition: place,
        hasAdvanced: next > rank,
        setId: '',
        hasLeftSet: false,
      } satisfies Competitor,
    });
  });
  for (const [set, members] of sets) {
    writes.push(...members.map((uid): StoreWrite => ({ kind: 'delete', path: `${set}/${uid}` })));
  }
  store.write(writes);
}

/** League weeks change on Sunday at midnight UTC. */
export function keepLeagueWeeks(services: Pick<Services, 'store' | 'jobs'>): void {
  services.jobs.add({
    name: 'league week',
    every: 7 * DAY,
    from: FIRST_SUNDAY,
    missed: 'each',
    run: () => rollOver(services),
  });
}
