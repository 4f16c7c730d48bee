import type { FlagService, FlagVariant } from '../flags/FlagService';
import type { LocalConnection } from './LocalConnection';

export const localFlags = (connection: LocalConnection): FlagService => ({
  fetchVariants: (userId, timeoutMs) =>
    Promise.race([
      connection.post<Record<string, FlagVariant>>('/flags', { userId }),
      new Promise<never>((_, reject) => setTimeout(() => reject(new Error('Timed out')), timeoutMs)),
    ]),
});
