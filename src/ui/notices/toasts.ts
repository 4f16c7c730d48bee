import { create } from 'zustand';
import { announce } from '@/platform/announcements/announce';

import type { LayoutToastProps } from './LayoutToast';

export const TOAST_DURATION_MS = { short: 2500, long: 4000 } as const;

export interface ToastOptions {
  duration: number;
  /** The text has already been announced to screen readers. */
  isRepeated?: boolean;
}

export const TOAST_OPTIONS: ToastOptions = { duration: TOAST_DURATION_MS.short };

export type ToastCard = Partial<LayoutToastProps>;

interface ShownToast extends LayoutToastProps {
  id: number;
}

/** Newest first. */
export const useToastStore = create<{ toasts: ShownToast[] }>(() => ({ toasts: [] }));

let lastId = 0;

export const hideToast = (id: number): void =>
  useToastStore.setState(({ toasts }) => ({ toasts: toasts.filter((toast) => toast.id !== id) }));

/** Skips an error that is already on screen, because a field may fail with every keystroke. */
export function showToast(
  { body = 'Success!', isDark = false, hasShadow = !isDark, ...look }: ToastCard,
  options: Partial<ToastOptions> = {},
): void {
  const { toasts } = useToastStore.getState();
  if (look.isError && toasts.some((shown) => shown.isError && shown.body === body)) return;
  const id = ++lastId;
  useToastStore.setState({ toasts: [{ ...look, body, isDark, hasShadow, id }, ...toasts] });
  setTimeout(() => hideToast(id), { ...TOAST_OPTIONS, ...options }.duration);
  if (!options.isRepeated) announce(body);
}
