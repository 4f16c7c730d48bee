/*
 * Checks which announcement a person is shown, and above all when the one that leads to the year's
 * summary is held back. Each test fixes the clock, fills a store with people, announcements and
 * played studios, and calls the handler directly as a given user.
 */
import type { ServerReply } from '@/data/contract/ServerFunctions';
import { DAY } from '@/format/durations';
import { Clock } from '../../../services/Clock';
import { DocumentStore } from '../../../services/database/DocumentStore';
import { newsFunctions } from '../../../services/functions/news';
import type { Services } from '../../../services/Services';

test('the year in review is announced once somebody has played in that year, and other news before that', async () => {
  const now = Date.UTC(2026, 11, 25);
  const clock = new Clock(() => now);
  const store = new DocumentStore(clock);
  const announce = (daysAgo: number, buttonRoute: string) => ({
    timeCreated: new Date(now - daysAgo * DAY),
    sheetInfo: { title: '', body: '', buttonRoute },
  });
  store.load({
    'users/ana': { createdAt: new Date(now - 800 * DAY) },
    'announcements/choirs': announce(2, 'Explore'),
    'announcements/year-2026': announce(1, 'YearSummaryScreen'),
  });
  const { 'http-postAnnouncementAction': act } = newsFunctions({ store, clock } as Services);
  const getUnread = async () => {
    const reply = await act?.({ action: 'get' }, 'ana');
    return (reply as ServerReply<'http-postAnnouncementAction'> & { unreadAnnouncement?: { id: string } })
      .unreadAnnouncement?.id;
  };
  const log = (id: string, daysAgo: number, more = {}) =>
    store.set(`users/ana/user_studios_played/${id}`, { timeCreated: new Date(now - daysAgo * DAY), ...more });

  // Neither entry counts as playing in 2026: 400 days before 25 December 2026 is in November 2025,
  // and the other one is marked as a streak saver. So the newer review is passed over in favour of
  // the choirs.
  log('last-year', 400);
  log('frozen-day', 3, { isStreakSaver: true });
  expect(await getUnread()).toBe('choirs');
  log('this-year', 3);
  expect(await getUnread()).toBe('year-2026');
});

test('a year in review is announced only while its summary can still be opened, by the calendar of each person', async () => {
  // At this moment it is 01:00 on 1 February in Auckland and 07:00 on 31 January in New York, so
  // one clock gives two different months.
  const clock = new Clock(() => Date.UTC(2027, 0, 31, 12));
  const store = new DocumentStore(clock);
  const createdAt = new Date('2025-01-01');
  store.load({
    'users/ana': { createdAt, timeZone: 'Pacific/Auckland' },
    'users/ben': { createdAt, timeZone: 'America/New_York' },
  });
  // Both have played in 2026 and in 2027, so their answers can differ only through their time
  // zones.
  for (const uid of ['ana', 'ben']) {
    for (const day of ['2026-06-01', '2027-01-10']) {
      store.set(`users/${uid}/user_studios_played/${day}`, { timeCreated: new Date(day) });
    }
  }
  const { 'http-postAnnouncementAction': act } = newsFunctions({ store, clock } as Services);
  const areTold = async (announcement: object) => {
    store.set('announcements/year', { ...announcement, sheetInfo: { buttonRoute: 'YearSummaryScreen' } });
    const replies = await Promise.all(['ana', 'ben'].map((uid) => act?.({ action: 'get' }, uid)));
    return replies.map((reply) => (reply as { unreadAnnouncement: unknown }).unreadAnnouncement !== null);
  };
  // It is already February in Auckland.
  for (const [announcement, told] of [
    [{ year: 2026, timeCreated: new Date('2027-01-31') }, [false, true]],
    [{ year: 2027, timeCreated: new Date('2027-01-31') }, [true, false]],
    // Older ones don't name their year.
    [{ timeCreated: new Date('2026-12-01') }, [false, true]],
    [{ timeCreated: new Date('2027-01-31') }, [false, true]],
    [{ timeCreated: new Date('2026-01-31') }, [false, false]],
  ] as const) {
    // The announcement stands on both sides so that a failure shows which case it was.
    expect([announcement, await areTold(announcement)]).toEqual([announcement, told]);
  }
});
