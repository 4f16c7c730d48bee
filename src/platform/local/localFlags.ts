import type { FlagService, FlagVariant } from '../flags/FlagService';
import { ServiceError } from '../ServiceError';
import { withinTime } from '../withinTime';
import type { LocalConnection } from './LocalConnection';

export const localFlags = (connection: LocalConnection): FlagService => ({
  fetchVariants: (userId, timeoutMs) =>
    withinTime(connection.post<Record<string, FlagVariant>>('/flags', { userId }), timeoutMs, () => {
      throw new ServiceError('unavailable', 'No answer in time.');
    }),
});
