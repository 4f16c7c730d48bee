export interface FlagVariant {
  value?: string;
  payload?: unknown;
}

export interface FlagService {
  /** All variants for the given user. Fails if the service doesn't answer in time. */
  fetchVariants(uid: string | null, timeoutMs: number): Promise<Record<string, FlagVariant>>;
}
