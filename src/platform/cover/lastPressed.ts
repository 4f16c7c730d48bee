import type { GestureResponderEvent, View } from 'react-native';

/** The pressed controls that are still there, the latest last. */
let pressed: readonly View[] = [];

/** A phone doesn't report where its screen reader is. The control pressed last is where a sheet or page was opened. */
export function rememberPressed(event?: GestureResponderEvent): void {
  const control = event?.currentTarget as unknown as View | undefined;
  if (!control) return;
  pressed = [...pressed.filter((other) => other !== control && other.isConnected), control];
}

export const findLastPressed = (view: View | null): View | null =>
  (view && pressed.findLast((control) => view.contains(control))) ?? null;
