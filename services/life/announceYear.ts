import { DAY } from '@/format/durations';
import { getReviewedYear } from '../progress/reviewedYear';
import type { Services } from '../Services';

const ANNOUNCEMENTS = 'announcements';
const DECEMBER_AND_JANUARY = [11, 0];

/**
 * This announcement is the only way to the summary of the year. It comes at the turn of the year, and in a new
 * community at once.
 */
export function announceYear({ clock, store }: Services): void {
  const year = getReviewedYear(clock.now() / DAY);
  const isOver = DECEMBER_AND_JANUARY.includes(clock.date().getUTCMonth());
  const id = isOver ? `year-${year}` : 'year-so-far';
  const isNew = !store.all(ANNOUNCEMENTS).some((other) => other.id.startsWith('year-'));
  if (store.get(`${ANNOUNCEMENTS}/${id}`) || !(isOver || isNew)) return;
  store.set(`${ANNOUNCEMENTS}/${id}`, {
    timeCreated: clock.date(),
    sheetInfo: {
      overline: `${year} in review`,
      title: 'Your year in music',
      body: 'Every minute you played and every studio you joined, on one card to share with your friends.',
      imageUrl: '/design/oka-images/webp/shop/item_firework.webp',
      buttonText: 'See my year',
      buttonRoute: 'YearSummaryScreen',
    },
  });
}
