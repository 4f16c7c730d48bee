export type EventProperties = Record<string, string | number | boolean | null | undefined>;

/** One receiver of analytics events. */
export interface Analytics {
  setUserId(uid: string | null): void;
  /** Under which the service knows this device. */
  getDeviceId(): Promise<string>;
  track(event: string, properties?: EventProperties): void;
}
