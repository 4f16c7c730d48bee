import { MINUTE } from '@/format/durations';

export const noCache = { staleTime: 12_000, gcTime: 12_000 } as const;
export const oneMinuteCache = { staleTime: MINUTE } as const;
export const fiveMinuteCache = { staleTime: 5 * MINUTE } as const;
export const cacheForSession = {
  staleTime: Number.POSITIVE_INFINITY,
  gcTime: Number.POSITIVE_INFINITY,
} as const;
