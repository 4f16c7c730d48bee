/*
 * Keeps the list of visible toasts in a store outside React, so any code can show one. `showToast`
 * adds an entry and starts a timer that removes it through `hideToast`.
 */
import type { ViewStyle } from 'react-native';
import { create } from 'zustand';

import { DIM_WIDTH } from '@/app/base/screen';

import type { LayoutToastProps } from './LayoutToast';
import { Space } from './theme/Space';

export const TOAST_DURATION_MS = { short: 2500, long: 4000 } as const;

export interface ToastOptions {
  /**
   * In milliseconds.
   */
  duration: number;
  /** Holder of the card. */
  containerStyle: ViewStyle;
}

export const TOAST_OPTIONS: ToastOptions = {
  duration: TOAST_DURATION_MS.short,
  containerStyle: { width: DIM_WIDTH, padding: 0, paddingLeft: Space.S },
};

interface Toast extends LayoutToastProps {
  id: number;
  containerStyle: ViewStyle;
}

/** The toasts on screen, the newest first. */
export const useToastStore = create<{ toasts: Toast[] }>(() => ({ toasts: [] }));

/**
 * Goes up by one for each toast and is not reset, so a late timer cannot remove a newer toast.
 */
let lastId = 0;

/**
 * An id that is already gone matches nothing, so the timer may still fire after a toast was hidden
 * early.
 */
export const hideToast = (id: number): void =>
  useToastStore.setState(({ toasts }) => ({ toasts: toasts.filter((toast) => toast.id !== id) }));

export function showToast(card: LayoutToastProps, options: ToastOptions = TOAST_OPTIONS): void {
  const id = ++lastId;
  const toast = { ...card, id, containerStyle: options.containerStyle };
  useToastStore.setState(({ toasts }) => ({ toasts: [toast, ...toasts] }));
  setTimeout(() => hideToast(id), options.duration);
}
