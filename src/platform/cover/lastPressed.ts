import type { GestureResponderEvent, View } from 'react-native';

let lastPressed: View | null = null;

/** A phone doesn't tell where its screen reader is. The control pressed last is where a sheet or page was opened. */
export function rememberPressed(event?: GestureResponderEvent): void {
  lastPressed = (event?.currentTarget ?? null) as unknown as View | null;
}

export const getLastPressed = (): View | null => lastPressed;
