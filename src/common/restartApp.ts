import { handleError } from '@/base/handleError';
import { reloadApp } from '@/platform/updates/reloadApp';

/** Reloads the app's code. */
export const restartApp = (): Promise<void> => reloadApp().catch(handleError);
