import { Clock } from '../../../services/Clock';
import { DocumentStore } from '../../../services/database/DocumentStore';
import { leagueFunctions } from '../../../services/functions/leagues';
import { keepLeagueWeeks } from '../../../services/leagues/rollOver';
import { creditXp } from '../../../services/progress/creditXp';
import { RecurringJobs } from '../../../services/RecurringJobs';
import type { Services } from '../../../services/Services';

const SATURDAY = Date.UTC(2026, 8, 19, 12);
const WEEK = 7 * 86_400_000;

function open(users: Record<string, object>) {
  const clock = new Clock(() => SATURDAY);
  const store = new DocumentStore(clock);
  store.load(Object.fromEntries(Object.entries(users).map(([uid, data]) => [`users/${uid}`, { ...data }])));
  keepLeagueWeeks({ store, jobs: new RecurringJobs(clock, store) });
  return { clock, store, read: (uid: string) => store.get(`users/${uid}`) };
}

test('in a set of 25 in Silver, seven are promoted and two demoted, and the new week starts with the first XP', () => {
  const uids = Array.from({ length: 25 }, (_, index) => `place-${index + 1}`);
  const { clock, store, read } = open(Object.fromEntries(uids.map((uid) => [uid, { rank: 4, xpCount: 0 }])));
  for (const [index, uid] of uids.entries()) creditXp({ store }, uid, 1000 - index);
  clock.moveTo(Date.UTC(2026, 8, 19, 23, 59));
  expect(read('place-1')).toMatchObject({ rank: 4, setId: 'league-4-set-1' });

  clock.moveTo(Date.UTC(2026, 8, 20));
  const ranks = uids.map((uid) => read(uid)?.rank);
  expect(ranks).toEqual([...Array(7).fill(5), ...Array(16).fill(4), 3, 3]);
  expect(read('place-7')).toMatchObject({ setPosition: 7, rankMax: 5, setId: '', hasAdvanced: true });
  expect(read('place-24')).toMatchObject({ setPosition: 24, rankMax: 4, setId: '', hasAdvanced: false });
  expect(store.all('ranks/4/sets/league-4-set-1/set_users')).toEqual([]);

  creditXp({ store }, 'place-7', 10);
  expect(read('place-7')).toMatchObject({ setId: 'league-5-set-1', setPosition: 7 });
  expect(store.get('ranks/5/sets/league-5-set-1/set_users/place-7')).toEqual({ progressXp: 1 });
});

test('inactive users are demoted every week, except in Zen mode, which demotes once if it was chosen during a set', () => {
  const { clock, store, read } = open({
    idle: { rank: 4, rankMax: 6, setId: '', setPosition: 3 },
    zen: { rank: 4, setId: '', isOptOutLeague: true },
    left: { rank: 4, xpCount: 0 },
    lowest: { rank: 1, setId: '' },
    newcomer: { name: 'Without a league' },
  });
  creditXp({ store }, 'left', 500);
  const optOut = leagueFunctions({ store } as Services)['http-postLeagueOptOut'];
  for (const isOptOutLeague of [true, false, true]) void optOut?.({ isOptOutLeague }, 'left');
  expect(store.all('ranks/4/sets/league-4-set-1/set_users')).toEqual([]);

  clock.moveTo(SATURDAY + 2 * WEEK);
  expect(read('idle')).toMatchObject({ rank: 2, rankMax: 6, setPosition: -1 });
  expect(read('zen')?.rank).toBe(4);
  expect(read('left')?.rank).toBe(3);
  expect(read('lowest')?.rank).toBe(1);
  expect(read('newcomer')).toEqual({ name: 'Without a league' });
});
