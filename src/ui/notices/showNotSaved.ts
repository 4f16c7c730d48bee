import { showToast } from './toasts';

/** The toast for every change that couldn't be stored, unless its page has a text of its own. */
export const showNotSaved = (isDark?: boolean): void =>
  showToast({ body: 'Unable to save your changes', isError: true, isDark });
