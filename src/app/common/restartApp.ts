import { handleError } from '@/app/base/handleError';
import { reloadApp } from '@/platform/updates/reloadApp';

/** Loads the app's code anew. */
export const restartApp = (): Promise<void> => reloadApp().catch(handleError);
