import { DAY, HOUR, MINUTE } from './durations';
import { formatTimeZero } from './numbers';

const timeZoneMap: Readonly<Partial<Record<string, string>>> = {
  'US/Eastern': 'America/New_York',
  'US/Central': 'America/Chicago',
  'US/Mountain': 'America/Denver',
  'US/Arizona': 'America/Phoenix',
  'US/Pacific': 'America/Los_Angeles',
  'US/Alaska': 'America/Anchorage',
  'US/Hawaii': 'Pacific/Honolulu',
  // The other way round: stored users and studios use India's older name.
  'Asia/Kolkata': 'Asia/Calcutta',
};

/** The canonical name under which a zone is stored and compared. */
export function getIanaTimezone(timeZone: string): string {
  return timeZoneMap[timeZone] ?? timeZone;
}

/** UTC offsets in hours on 1 June 2024, each with the most common zone that had it then. */
const ZONES: ReadonlyMap<number, string> = new Map([
  [-10, 'Pacific/Rarotonga'],
  [-9.5, 'Pacific/Marquesas'],
  [-7, 'America/Los_Angeles'],
  [-6, 'America/Mexico_City'],
  [-5, 'America/Chicago'],
  [-4, 'America/New_York'],
  [-3, 'America/Sao_Paulo'],
  [-2.5, 'America/St_Johns'],
  [-2, 'America/Noronha'],
  [0, 'Africa/Abidjan'],
  [1, 'Europe/London'],
  [2, 'Europe/Paris'],
  [3, 'Europe/Moscow'],
  [3.5, 'Asia/Tehran'],
  [4, 'Asia/Dubai'],
  [4.5, 'Asia/Kabul'],
  [5, 'Asia/Karachi'],
  [5.5, 'Asia/Kolkata'],
  [5.75, 'Asia/Kathmandu'],
  [6, 'Asia/Dhaka'],
  [6.5, 'Asia/Yangon'],
  [7, 'Asia/Jakarta'],
  [8, 'Asia/Shanghai'],
  [9, 'Asia/Tokyo'],
  [10, 'Australia/Sydney'],
  [11, 'Pacific/Noumea'],
  [12, 'Pacific/Auckland'],
  [13, 'Pacific/Apia'],
  [14, 'Pacific/Kiritimati'],
]);

/** Guesses the zone of a user whose record has only an offset, in milliseconds behind UTC. */
export function getTimezoneFromOffset(userTimeOffset: number | null | undefined): string | null {
  return ZONES.get(-(userTimeOffset ?? Number.NaN) / HOUR) ?? null;
}

/** Zone offsets change only at multiples of this. */
const STEP = 15 * MINUTE;

/** Cached by zone and step: formatting a date is slow, and a practice log needs hundreds of offsets. */
const knownOffsets = new Map<string, number>();
const clocks = new Map<string, Intl.DateTimeFormat | null>();

/** Null for an unknown zone. */
function getZoneClock(timeZone: string): Intl.DateTimeFormat | null {
  let clock = clocks.get(timeZone);
  if (clock === undefined) {
    try {
      clock = new Intl.DateTimeFormat('en-US', {
        timeZone,
        hourCycle: 'h23',
        year: 'numeric',
        month: 'numeric',
        day: 'numeric',
        hour: 'numeric',
        minute: 'numeric',
      });
    } catch {
      clock = null;
    }
    clocks.set(timeZone, clock);
  }
  return clock;
}

/** Milliseconds ahead of UTC at that moment; null for an unknown zone. */
export function getTimezoneOffset(
  timeZone: string | null | undefined,
  instant: number = Date.now(),
): number | null {
  const key = `${timeZone} ${Math.floor(instant / STEP)}`;
  const known = knownOffsets.get(key);
  if (known !== undefined) return known;
  const clock = timeZone ? getZoneClock(timeZone) : null;
  if (!clock || !Number.isFinite(instant)) return null;
  const parts = clock.formatToParts(instant);
  const read = (type: Intl.DateTimeFormatPartTypes) =>
    Number(parts.find((part) => part.type === type)?.value);
  // Some engines write midnight as 24.
  const local = Date.UTC(read('year'), read('month') - 1, read('day'), read('hour') % 24, read('minute'));
  const offset = local - Math.floor(instant / MINUTE) * MINUTE;
  knownOffsets.set(key, offset);
  return offset;
}

/** The owner of a practice log. Their clock counts, even when the viewer lives in another zone. */
export interface TimeOwner {
  timeZone?: string | null;
  defaultTimeZone?: string | null;
  /** Milliseconds behind UTC, as it was when stored. */
  userTimeOffset?: number | null;
}

/** Leaves out the default zone: today and the weeks of a log follow the clock where the owner lives now. */
export const toPresentClock = ({ timeZone, userTimeOffset }: TimeOwner): TimeOwner => ({
  timeZone,
  userTimeOffset,
});

interface UserClock {
  timeZone: string | null;
  /** Milliseconds ahead of UTC. */
  offset: number;
}

/**
 * A studio keeps the zone in which it was played. Without one the owner's zones apply, and last the stored
 * offset, which ignores summer time.
 */
function getClock(instant: number, owner: TimeOwner, studioTimeZone?: string | null): UserClock {
  const { defaultTimeZone, timeZone, userTimeOffset } = owner;
  for (const zone of [studioTimeZone, defaultTimeZone, timeZone, getTimezoneFromOffset(userTimeOffset)]) {
    const offset = getTimezoneOffset(zone, instant);
    if (zone && offset !== null) {
      return { timeZone: zone, offset };
    }
  }
  return { timeZone: null, offset: -(userTimeOffset || 0) };
}

/** The zone in which a studio's time is shown; null when at most an offset is known. */
export function getTimeZoneUsedForStudio(
  instant: number,
  owner: TimeOwner,
  studioTimeZone?: string | null,
): string | null {
  return getClock(instant, owner, studioTimeZone).timeZone;
}

/** Shifts the moment so that its UTC fields read as the user's local date and time. */
export function getTimeForUserInMillis(
  instant: number,
  owner: TimeOwner,
  studioTimeZone?: string | null,
): number {
  return instant + getClock(instant, owner, studioTimeZone).offset;
}

/** The user's local day, such as "2024-03-03". */
export function actualDayForUser(instant: number, owner: TimeOwner, studioTimeZone?: string | null): string {
  const date = new Date(getTimeForUserInMillis(instant, owner, studioTimeZone));
  return [date.getUTCFullYear(), date.getUTCMonth() + 1, date.getUTCDate()].map(formatTimeZero).join('-');
}

const WEEK = 7 * DAY;
/** 5 January 1970, from which weeks are counted. */
const FIRST_MONDAY = 4 * DAY;

/** Number of the user's local week, which runs from Monday to Sunday. */
export function getWeekForUser(instant: number, owner: TimeOwner): number {
  return Math.floor((getTimeForUserInMillis(instant, owner) - FIRST_MONDAY) / WEEK);
}

/** UTC midnight of that week's Monday, so that its UTC fields are the date. */
export function getMondayOfWeek(week: number): number {
  return FIRST_MONDAY + week * WEEK;
}

/** When the user's current week began, or the week that many weeks later. */
export function mondayForUser(weeks: number, owner: TimeOwner, now: number = Date.now()): number {
  const midnight = getMondayOfWeek(getWeekForUser(now, owner) + weeks);
  // Clocks may change between now and then, so this uses the offset on that Monday.
  return midnight - getClock(midnight - getClock(now, owner).offset, owner).offset;
}
