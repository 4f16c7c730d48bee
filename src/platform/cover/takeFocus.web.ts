import type { View } from 'react-native';

/** The pages and dialogs that have taken the focus, the latest last. */
let places: HTMLElement[] = [];

const focus = (element?: HTMLElement) => element?.focus({ preventScroll: true });

/** Lets a page or dialog that has just appeared be the next thing that a screen reader reads. */
export function takeFocus(view: View | null): void {
  const place = view as unknown as HTMLElement | null;
  if (!place) return;
  places = [...places.filter((other) => other.isConnected && other !== place), place];
  // One of its fields may already have the focus.
  if (place.contains(document.activeElement)) return;
  place.tabIndex = -1;
  place.style.outline = 'none';
  focus(place);
}

/** Focuses the page or dialog in front: the control that had the focus is gone, or would open the keyboard. */
export const focusFront = (): void =>
  focus(places.findLast((place) => place.isConnected && !place.closest('[inert]')));
