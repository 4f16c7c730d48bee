import { formatUTCTimeMedian, MONTHS } from '@/format/dates';
import {
  getIanaTimezone,
  getTimeForUserInMillis,
  getTimeZoneUsedForStudio,
  type TimeOwner,
} from '@/format/timeZones';
import { getTimezoneAbbreviation } from '@/format/timezoneAbbreviations';

interface PlayedStudio {
  timeCreated: Date;
  timeZone: string;
}

interface Viewer {
  isAuthor: boolean;
  timeZone?: string | null;
}

/**
 * When a studio began, in its player's local time. The player also sees the time zone if it isn't their current
 * one.
 */
export function getStudioTime(
  { timeCreated, timeZone }: PlayedStudio,
  player: TimeOwner,
  viewer: Viewer,
): string {
  const instant = timeCreated.getTime();
  const time = new Date(getTimeForUserInMillis(instant, player, timeZone));
  const day = `${MONTHS[time.getUTCMonth()]} ${time.getUTCDate()}, ${time.getUTCFullYear()}`;
  const text = `${day} • ${formatUTCTimeMedian(time)}`;
  const usedZone = getTimeZoneUsedForStudio(instant, player, timeZone);
  const isElsewhere = usedZone && getIanaTimezone(usedZone) !== getIanaTimezone(viewer.timeZone ?? '');
  return viewer.isAuthor && isElsewhere ? `${text} ${getTimezoneAbbreviation(usedZone)}` : text;
}
