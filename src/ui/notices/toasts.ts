import { create } from 'zustand';

import type { LayoutToastProps } from './LayoutToast';

export const TOAST_DURATION_MS = { short: 2500, long: 4000 } as const;

export interface ToastOptions {
  duration: number;
}

export const TOAST_OPTIONS: ToastOptions = { duration: TOAST_DURATION_MS.short };

interface ShownToast extends LayoutToastProps {
  id: number;
}

/** Newest first. */
export const useToastStore = create<{ toasts: ShownToast[] }>(() => ({ toasts: [] }));

let lastId = 0;

export const hideToast = (id: number): void =>
  useToastStore.setState(({ toasts }) => ({ toasts: toasts.filter((toast) => toast.id !== id) }));

/** Skips an error that is already on screen, because a field may fail with every keystroke. */
export function showToast(card: LayoutToastProps, options?: Partial<ToastOptions>): void {
  const { toasts } = useToastStore.getState();
  if (card.isError && toasts.some(({ isError, body }) => isError && body === card.body)) return;
  const id = ++lastId;
  useToastStore.setState({ toasts: [{ ...card, id }, ...toasts] });
  setTimeout(() => hideToast(id), { ...TOAST_OPTIONS, ...options }.duration);
}
