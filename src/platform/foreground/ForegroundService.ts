export type ForegroundTask = 'playing' | 'listening';

/** Keeps the app's sound and network running while another app is in front. */
export interface ForegroundService {
  /** Works only while the app is visible or the service is running. */
  start(task: ForegroundTask): void;
  stop(): void;
}
