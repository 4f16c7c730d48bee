import { requireOptionalNativeModule } from 'expo';
import { AppRegistry } from 'react-native';
import type { ForegroundService, ForegroundTask } from './ForegroundHold';

interface StudioServiceModule {
  start(isPlaying: boolean, title: string, text: string): void;
  stop(): void;
}

const TITLES: Record<ForegroundTask, string> = {
  playing: 'Your studio is live',
  listening: 'You’re listening to a studio',
};

const module = requireOptionalNativeModule<StudioServiceModule>('StudioService');

/** A task that never ends: while it is running, the phone keeps the app's timers going. */
if (module) AppRegistry.registerHeadlessTask('StudioService', () => () => new Promise(() => undefined));

/** Implemented in `modules/studio-service`. */
export const studioService: ForegroundService = {
  start: (task) => module?.start(task === 'playing', TITLES[task], 'Tap to return to it'),
  stop: () => module?.stop(),
};
