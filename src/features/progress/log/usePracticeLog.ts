/*
 * Loads a user's studios page by page, groups them into weeks and days by the owner's clock, and
 * tells how far back the loaded part reaches.
 */
import { useMemo } from 'react';
import { useStudiosPlayed } from '@/data/progress/practiceLog';
import { getStudioPlayedSections } from '@/format/studioWeeks';
import { actualDayForUser, type TimeOwner } from '@/format/timeZones';
import { usePagedList } from '@/ui/lists/usePagedList';

export type PracticeLog = ReturnType<typeof usePracticeLog>;

/** A user's studios by week and by day, as far back as they have been loaded. */
export function usePracticeLog(owner: TimeOwner & { uid: string }) {
  const { uid, timeZone, defaultTimeZone, userTimeOffset } = owner;
  const query = useStudiosPlayed({ args: { uid } });
  const { data: rows, ...pages } = usePagedList(query);
  const days = useMemo(() => {
    // Built from single fields, so a new `owner` object with equal values doesn't group all rows
    // again.
    const clock = { timeZone, defaultTimeZone, userTimeOffset };
    const oldest = rows.at(-1);
    return {
      ...getStudioPlayedSections(rows, clock),
      oldestDay: oldest && actualDayForUser(oldest.timeCreated.getTime(), clock, oldest.timeZone),
    };
  }, [rows, timeZone, defaultTimeZone, userTimeOffset]);
  const isEnded = pages.isEnded && !pages.onRetry;
  // `isReadTo` compares text: with "2024-02-28" as the oldest day, "2024-03" is complete, but
  // "2024-02" isn't, because a longer text sorts after its own prefix.
  return {
    ...days,
    ...pages,
    isEnded,
    isLoading: query.data === undefined,
    /** Whether the whole month has been loaded. */
    isReadTo: (month: string) => isEnded || (days.oldestDay !== undefined && days.oldestDay < month),
  };
}
