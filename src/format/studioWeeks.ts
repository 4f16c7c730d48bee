import { MONTHS } from './dates';
import { DAY } from './durations';
import {
  actualDayForUser,
  getMondayOfWeek,
  getTimeForUserInMillis,
  getWeekForUser,
  type TimeOwner,
  toPresentClock,
} from './timeZones';

interface StudioRow {
  timeCreated: Date;
  /** The zone in which it was played. */
  timeZone?: string | null;
  totalMinutes: number;
  /** A studio class counts as half an hour, whatever its length. */
  isSession?: boolean;
}

export interface StudioWeekSection<Row> {
  /** 0 for this week, 1 for the one before. */
  index: number;
  title: string;
  /** Minutes played that week, or the number of studios. */
  label: number;
  /** Number of different weekdays with a studio. */
  weekCount: number;
  isEmpty: boolean;
  data: Row[];
}

const getWeek = (instant: number, owner: TimeOwner): number => getWeekForUser(instant, toPresentClock(owner));

/** Groups the rows, newest first, by the owner's weeks from this one back. Weeks without rows are empty lists. */
export function groupStudiosByWeek<Row extends StudioRow>(
  rows: readonly Row[],
  owner: TimeOwner,
  now: number = Date.now(),
): Row[][] {
  const thisWeek = getWeek(now, owner);
  const weeks: Row[][] = [];
  for (const row of rows) {
    const index = thisWeek - getWeek(row.timeCreated.getTime(), owner);
    if (index >= 0) {
      while (weeks.length <= index) {
        weeks.push([]);
      }
      weeks[index]?.push(row);
    }
  }
  return weeks;
}

function formatDay(instant: number): string {
  const date = new Date(instant);
  return `${MONTHS[date.getUTCMonth()]?.slice(0, 3)} ${date.getUTCDate()}`;
}

export function getStudioSections<Row extends StudioRow>(
  rows: readonly Row[],
  isCounted: boolean,
  owner: TimeOwner,
  now: number = Date.now(),
): StudioWeekSection<Row>[] {
  const thisWeek = getWeek(now, owner);
  return groupStudiosByWeek(rows, owner, now).map((data, index) => {
    const monday = getMondayOfWeek(thisWeek - index);
    const minutes = data.reduce((sum, row) => sum + (row.isSession ? 30 : row.totalMinutes), 0);
    const weekdays = data.map((row) =>
      new Date(getTimeForUserInMillis(row.timeCreated.getTime(), owner, row.timeZone)).getUTCDay(),
    );
    return {
      index,
      title: index === 0 ? 'This week' : `${formatDay(monday)} - ${formatDay(monday + 6 * DAY)}`,
      label: isCounted ? data.length : Math.round(minutes),
      weekCount: new Set(weekdays).size,
      isEmpty: data.length === 0,
      data,
    };
  });
}

/** Groups played studios by week, each with the goal stored in its oldest row, and by calendar day. */
export function getStudioPlayedSections<Row extends StudioRow & { goalCount: number }>(
  rows: readonly Row[],
  owner: TimeOwner,
  now: number = Date.now(),
): {
  sectionsPlayed: (StudioWeekSection<Row> & { goalCount: number })[];
  calendarMarked: Record<string, { studios: Row[] }>;
} {
  const sectionsPlayed = getStudioSections(rows, false, owner, now).map((section) => ({
    ...section,
    goalCount: section.data.at(-1)?.goalCount ?? 0,
  }));
  const calendarMarked: Record<string, { studios: Row[] }> = {};
  for (const row of sectionsPlayed.flatMap(({ data }) => data)) {
    const day = actualDayForUser(row.timeCreated.getTime(), owner, row.timeZone);
    calendarMarked[day] ??= { studios: [] };
    calendarMarked[day].studios.push(row);
  }
  return { sectionsPlayed, calendarMarked };
}
