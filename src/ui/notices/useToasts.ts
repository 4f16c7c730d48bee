import type { LayoutToastProps } from './LayoutToast';
import { showToast, type ToastOptions } from './toasts';

const show =
  (kind: LayoutToastProps) =>
  (body?: string, isDark = false, options?: Partial<ToastOptions>): void =>
    showToast({ ...kind, body, isDark, hasShadow: !isDark }, options);

const toasts = {
  onShowToast: show({}),
  onShowError: show({ isError: true }),
  onShowXp: show({ isXp: true }),
};

export const useToasts = () => toasts;
