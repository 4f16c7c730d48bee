import { handleError } from '@/base/handleError';
import { reloadApp } from '@/platform/updates/updates';

export const restartApp = (): Promise<void> => reloadApp().catch(handleError);
