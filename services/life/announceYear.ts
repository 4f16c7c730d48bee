import { getReviewedYear } from '../progress/reviewedYear';
import type { Services } from '../Services';

/** This announcement is the only way to the summary of the year. */
export function announceYear({ clock, store }: Services): void {
  const year = getReviewedYear(clock.now());
  const path = `announcements/year-${year}`;
  if (store.get(path)) return;
  store.set(path, {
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
