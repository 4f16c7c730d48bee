import { MinimumStudioDuration } from '@/data/studios/contract/studioLimits';

export interface RepairForm {
  date?: Date;
  /** Only the hour and the minute are used. */
  time?: Date;
  /** As typed by the user. */
  duration?: string;
}

export type RepairField = keyof RepairForm;

type ReadForm =
  { start: Date; minutes: number } | { problem: 'tooShort' | 'incomplete'; fields: RepairField[] };

const toMinutes = (typed?: string): number =>
  typed === undefined ? Number.NaN : Number(typed.replace(',', '.'));

/** Returns the lost studio that the form describes, or what is wrong and in which fields. */
export function readRepairForm({ date, time, duration }: RepairForm): ReadForm {
  const minutes = toMinutes(duration);
  const isTooShort = minutes < MinimumStudioDuration;
  const isCounted = Number.isFinite(minutes) && !isTooShort;
  if (date && time && isCounted) {
    const start = new Date(date);
    start.setHours(time.getHours(), time.getMinutes(), 0, 0);
    return { start, minutes };
  }
  const isMissing: Record<RepairField, boolean> = { date: !date, time: !time, duration: !isCounted };
  return {
    problem: isTooShort ? 'tooShort' : 'incomplete',
    fields: (Object.keys(isMissing) as RepairField[]).filter((field) => isMissing[field]),
  };
}
