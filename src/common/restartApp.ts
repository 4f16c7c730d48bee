import { handleError } from '@/base/handleError';
import { reloadApp } from '@/platform/updates/reloadApp';

export const restartApp = (): Promise<void> => reloadApp().catch(handleError);
