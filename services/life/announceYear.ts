import { DAY } from '@/format/durations';
import { getReviewedYear } from '../progress/reviewedYear';
import type { Services } from '../Services';

const ANNOUNCEMENTS = 'announcements';
/** December and January, as numbered by `Date`. */
const REVIEW_MONTHS = [11, 0];

/**
 * Announces the summary of the year, which can't be opened in any other way. It does so once each winter, and in a new
 * community at once.
 */
export function announceYear({ clock, store }: Services): void {
  const year = getReviewedYear(clock.now() / DAY);
  const isReviewMonth = REVIEW_MONTHS.includes(clock.date().getUTCMonth());
  const id = isReviewMonth ? `year-${year}` : 'year-so-far';
  const isNew = !store.all(ANNOUNCEMENTS).some((other) => other.id.startsWith('year-'));
  if (store.get(`${ANNOUNCEMENTS}/${id}`) || !(isReviewMonth || isNew)) return;
  store.set(`${ANNOUNCEMENTS}/${id}`, {
    timeCreated: clock.date(),
    year,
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
