import { goTo } from '@/base/navigation/navigate';
import { noop } from '@/base/noop';
import { useMe } from '@/data/users/MeContext';
import { formatAsISODateTime } from '@/format/dates';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { canAskForReview } from '@/platform/storeReview/storeReview';

const LAST_PROMPTED_KEY = '@virel/app-rating-last-prompted';

/** Two weeks in calendar days, so that daylight saving time doesn't shift them. */
export function isPromptDue(lastPrompted: string | null, now: Date): boolean {
  if (!lastPrompted) return true;
  const due = new Date(lastPrompted);
  due.setDate(due.getDate() + 14);
  return now > due;
}

async function promptAppRating(): Promise<void> {
  const now = new Date();
  if (!isPromptDue(await deviceStorage.getItem(LAST_PROMPTED_KEY), now)) return;
  if (!(await canAskForReview())) return;
  goTo('AppStoreReviewPopover');
  await deviceStorage.setItem(LAST_PROMPTED_KEY, formatAsISODateTime(now));
}

/** Occasionally asks users with a streak to rate the app. */
export function useRateAppPrompt() {
  const isPowerUser = useMe().me.streakCount >= 2;
  return {
    promptAppRatingIfEligible: (): void => {
      if (isPowerUser) promptAppRating().catch(noop); // asks again after the next studio
    },
  };
}
