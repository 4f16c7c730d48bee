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

  log('last-year', 400);
  log('frozen-day', 3, { isStreakSaver: true });
  expect(await getUnread()).toBe('choirs');
  log('this-year', 3);
  expect(await getUnread()).toBe('year-2026');
});
