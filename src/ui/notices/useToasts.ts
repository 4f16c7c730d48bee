import { showToast, type ToastCard, type ToastOptions } from './toasts';

const show =
  (kind: ToastCard) =>
  (body?: string, isDark?: boolean, options?: Partial<ToastOptions>): void =>
    showToast({ ...kind, body, isDark }, options);

const toasts = {
  onShowToast: show({}),
  onShowError: show({ isError: true }),
  onShowXp: show({ isXp: true }),
};

export const useToasts = () => toasts;
