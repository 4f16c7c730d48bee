import type { Instant } from '@/format/dates';
import { DAY } from '@/format/durations';

/** For so many days after signing up a user is marked as new. */
export const NewUserCutoffDays = 7;

export const isNewUser = ({ createdAt }: { createdAt?: Instant }): boolean =>
  createdAt !== undefined && new Date(createdAt).getTime() > Date.now() - NewUserCutoffDays * DAY;

/** The day on which the user joined, in a later year. */
export function isCakeDay({ createdAt }: { createdAt?: Instant }): boolean {
  if (createdAt === undefined) return false;
  const joined = new Date(createdAt);
  const today = new Date();
  return (
    joined.getFullYear() < today.getFullYear() &&
    joined.getMonth() === today.getMonth() &&
    joined.getDate() === today.getDate()
  );
}
