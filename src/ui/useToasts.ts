/*
 * Offers three kinds of toast as ready-made functions over `showToast`. Light toasts get a shadow
 * added to the default container style; dark ones use the container style of the merged options.
 */
import type { ViewStyle } from 'react-native';

import type { LayoutToastProps } from './LayoutToast';
import { Colors } from './theme/Colors';
import { showToast, TOAST_OPTIONS, type ToastOptions } from './toasts';

const lightShadow: ViewStyle = {
  shadowColor: Colors.Carbon,
  shadowOffset: { width: 0, height: 4 },
  shadowOpacity: 0.4,
  shadowRadius: 22,
};

/**
 * The first call fixes the kind and the second shows the toast. `kind` is spread last, so its
 * flags stand.
 */
const show =
  (kind: Partial<LayoutToastProps>) =>
  (body?: string, isDark = false, options: Partial<ToastOptions> = {}): void => {
    const containerStyle = { ...TOAST_OPTIONS.containerStyle, ...lightShadow };
    showToast(
      { body, isDark, ...kind },
      { ...TOAST_OPTIONS, ...options, ...(isDark ? {} : { containerStyle }) },
    );
  };

/**
 * Created once, so the functions keep their identity between renders and do not retrigger effects
 * that depend on them.
 */
const toasts = {
  onShowToast: show({}),
  onShowError: show({ isError: true }),
  onShowXp: show({ isXp: true }),
};

/** Short notices at the top of the screen; code outside components uses the same three functions. */
export const useToasts = () => toasts;
