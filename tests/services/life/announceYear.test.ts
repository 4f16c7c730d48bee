import { Clock } from '../../../services/Clock';
import { DocumentStore } from '../../../services/database/DocumentStore';
import { announceYear } from '../../../services/life/announceYear';
import type { Services } from '../../../services/Services';

test('the year in review is announced to a new community at once, then each December, or in January if December was missed', () => {
  const clock = new Clock(() => Date.UTC(2026, 5, 1));
  const store = new DocumentStore(clock);
  const startOn = (year: number, month: number) => {
    clock.moveTo(Date.UTC(year, month - 1, 10));
    const known = store.all('announcements').map(({ id }) => id);
    announceYear({ clock, store } as Services);
    return store
      .all<{ sheetInfo: { overline: string } }>('announcements')
      .filter(({ id }) => !known.includes(id))
      .map(({ data }) => data.sheetInfo.overline);
  };
  expect(startOn(2026, 6)).toEqual(['2026 in review']);
  expect(startOn(2026, 11)).toEqual([]);
  expect(startOn(2026, 12)).toEqual(['2026 in review']);
  expect([startOn(2027, 1), startOn(2027, 2)]).toEqual([[], []]);
  expect(startOn(2028, 1)).toEqual(['2027 in review']);
});
