import type { Instant } from '@/data/format/Instant';
import { DAY } from '@/data/format/milliseconds';
import { NewUserCutoffDays } from './NewUserCutoffDays';

export const isNewUser = ({ createdAt }: { createdAt?: Instant }): boolean =>
  createdAt !== undefined && new Date(createdAt).getTime() > Date.now() - NewUserCutoffDays * DAY;
