/** What the phone is told that the app does in the background. */
export type ForegroundTask = 'playing' | 'listening';

/** With it the phone keeps the app's sound and network running while another app is in front. */
export interface ForegroundService {
  /** Possible only while the app is visible, or while the service runs. */
  start(task: ForegroundTask): void;
  stop(): void;
}
