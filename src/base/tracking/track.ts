/*
 * Sends an event to analytics and, if the caller asks for it, to attribution too, which gets an
 * empty object in place of missing properties.
 */
import { services } from '@/base/services';
import type { EventProperties } from '@/platform/analytics/Analytics';

interface TrackOptions {
  /** Also sends the event to the install-attribution service. */
  logToAppsFlyer?: boolean;
}

export function track(eventName: string, properties?: EventProperties, options: TrackOptions = {}): void {
  const { analytics, attribution } = services();
  analytics.track(eventName, properties);
  if (options.logToAppsFlyer) attribution.track(eventName, properties ?? {});
}
