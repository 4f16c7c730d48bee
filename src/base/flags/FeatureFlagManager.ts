/*
 * Holds the current flags of one user and tells listeners when one changes. Flags start from
 * defaults; `initialize` fetches once and then polls, and each flag of an answer passes through
 * `store`, which replaces it and notifies its listeners only if it differs. Nothing is requested
 * until `identify` has set a user and `initialize` has run. A failed fetch stops the polling and
 * leaves the flags as they were, until a later `initialize` starts over.
 */
import { getErrorString } from '@/base/handleError';
import { services } from '@/base/services';
import type { FlagVariant } from '@/platform/flags/FlagService';
import { DEFAULT_AGORA_ENGINE_SETTINGS } from './AgoraEngineSettings';
import { FeatureFlag } from './FeatureFlag';
import { FEATURE_FLAG_KEYS, FeatureFlagKey } from './FeatureFlagKey';

const POLL_MS = 60_000;
const FETCH_TIMEOUT_MS = 10_000;

type Listener = (flag: FeatureFlag) => void;
type Payload = Record<string, unknown> | undefined;

const defaultFlag = (key: FeatureFlagKey) => {
  // `valueAsNumber` can read '0', but would throw on 'off'.
  if (key === FeatureFlagKey.ClientVersion) return new FeatureFlag(key, '0');
  return key === FeatureFlagKey.StudioAgoraEngineSettings
    ? new FeatureFlag(key, 'off', { ...DEFAULT_AGORA_ENGINE_SETTINGS })
    : new FeatureFlag(key, 'off');
};

export class FeatureFlagManager {
  private static manager: FeatureFlagManager | undefined;

  private readonly listeners = new Map<string, Set<Listener>>(
    FEATURE_FLAG_KEYS.map((key) => [key, new Set()]),
  );
  private readonly flags = new Map<string, FeatureFlag>(
    FEATURE_FLAG_KEYS.map((key) => [key, defaultFlag(key)]),
  );
  private userId: string | undefined;
  private isStarted = false;
  private pollingIntervalId: ReturnType<typeof setInterval> | undefined;
  private inFlight: Promise<void> | undefined;

  static get(): FeatureFlagManager {
    FeatureFlagManager.manager ??= new FeatureFlagManager();
    return FeatureFlagManager.manager;
  }

  /** Resets the flags to their defaults, so that nobody gets the previous user's. */
  identify(userId: string | undefined): void {
    if (userId === this.userId) return;
    this.userId = userId;
    // The previous user's request still runs; letting go of it makes the next fetch ask for the
    // new user instead of joining it.
    this.inFlight = undefined;
    for (const key of FEATURE_FLAG_KEYS) this.store(defaultFlag(key));
  }

  async initialize(): Promise<void> {
    if (this.isStarted) return;
    // Set before the wait, so that a second caller meanwhile returns at once.
    this.isStarted = true;
    await this.fetch();
    // Does nothing after a failed fetch, because `reset` has cleared `isStarted` by then.
    this.startPolling();
  }

  /** Every component that reads a flag calls this, so they share the fetch in flight. */
  fetch(): Promise<void> {
    if (!this.isStarted || this.userId === undefined) return Promise.resolve();
    if (!this.inFlight) {
      const fetching = this.fetchFor(this.userId).finally(() => {
        // After `identify`, a newer fetch may hold this field, and the old one must not clear it.
        if (this.inFlight === fetching) this.inFlight = undefined;
      });
      this.inFlight = fetching;
    }
    return this.inFlight;
  }

  flag(key: string): FeatureFlag | undefined {
    return this.flags.get(key);
  }

  allFlags(): FeatureFlag[] {
    return [...this.flags.values()];
  }

  startPolling(): void {
    if (!this.isStarted || this.pollingIntervalId !== undefined) return;
    this.pollingIntervalId = setInterval(() => void this.fetch(), POLL_MS);
  }

  stopPolling(): void {
    clearInterval(this.pollingIntervalId);
    this.pollingIntervalId = undefined;
  }

  /** Lets the next component that reads a flag initialize the manager again. */
  reset(): void {
    this.stopPolling();
    this.isStarted = false;
  }

  subscribe(key: string, listener: Listener): void {
    this.listeners.get(key)?.add(listener);
  }

  unsubscribe(key: string, listener: Listener): void {
    this.listeners.get(key)?.delete(listener);
  }

  notify(key: string, flag: FeatureFlag): void {
    // Loops over a copy, so that listeners can subscribe or unsubscribe while being called.
    for (const listener of [...(this.listeners.get(key) ?? [])]) listener(flag);
  }

  private async fetchFor(userId: string): Promise<void> {
    try {
      const variants = await services().flags.fetchVariants(userId, FETCH_TIMEOUT_MS);
      if (userId !== this.userId) return; // an answer for the previous user
      for (const key of FEATURE_FLAG_KEYS) {
        // A key missing from the answer gets a flag without a value, not its default.
        const { value, payload }: FlagVariant = variants[key] ?? {};
        this.store(new FeatureFlag(key, value, payload as Payload));
      }
    } catch (error) {
      if (userId !== this.userId) return;
      console.error(`Error fetching flags: ${getErrorString(error)}`);
      this.reset();
    }
  }

  private store(flag: FeatureFlag): void {
    const current = this.flags.get(flag.key);
    // Keeping the old object when nothing changed spares React readers a render. Payloads are
    // compared as JSON text, so another order of their keys counts as a change.
    if (current?.value === flag.value && JSON.stringify(current?.payload) === JSON.stringify(flag.payload)) {
      return;
    }
    this.flags.set(flag.key, flag);
    this.notify(flag.key, flag);
  }
}
