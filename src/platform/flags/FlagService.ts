export interface FlagVariant {
  value?: string;
  payload?: unknown;
}

/** The remote feature-flag service. */
export interface FlagService {
  /** All variants of the given user; fails when the service does not answer within the time-out. */
  fetchVariants(uid: string | null, timeoutMs: number): Promise<Record<string, FlagVariant>>;
}
