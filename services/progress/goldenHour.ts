import { MINUTE } from '@/data/format/milliseconds';
import { makeId } from '../database/DocumentStore';
import type { Services } from '../Services';

export interface GoldenHour {
  id: string;
  timeEnded: Date;
}

const PATH = 'app/golden_hour';

/** The golden hour that is running now. */
export function getGoldenHour({ clock, store }: Pick<Services, 'clock' | 'store'>): GoldenHour | undefined {
  const event = store.get<GoldenHour>(PATH);
  return event && event.timeEnded.getTime() > clock.now() ? event : undefined;
}

export function setGoldenHour(
  { clock, store }: Pick<Services, 'clock' | 'store'>,
  minutes: number,
): GoldenHour {
  const event = { id: makeId(), timeEnded: new Date(clock.now() + minutes * MINUTE) };
  store.set(PATH, { ...event });
  return event;
}
