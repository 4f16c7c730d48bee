import type { Instant } from '@/format/dates';
import { DAY } from '@/format/durations';

/** Users are marked as new for this number of days after signing up. */
export const NewUserCutoffDays = 7;

export const isNewUser = ({ createdAt }: { createdAt?: Instant }): boolean =>
  createdAt !== undefined && new Date(createdAt).getTime() > Date.now() - NewUserCutoffDays * DAY;

/** Whether today is the anniversary of the day on which the user joined. */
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
