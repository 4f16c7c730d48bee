const SECOND = 1000;

export const noCache = { staleTime: 12 * SECOND, gcTime: 12 * SECOND } as const;
export const oneMinuteCache = { staleTime: 60 * SECOND } as const;
export const fiveMinuteCache = { staleTime: 300 * SECOND } as const;
export const cacheForSession = {
  staleTime: Number.POSITIVE_INFINITY,
  gcTime: Number.POSITIVE_INFINITY,
} as const;
