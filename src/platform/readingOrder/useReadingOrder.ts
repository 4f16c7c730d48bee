export interface ScrolledList {
  getScrollableNode(): unknown;
}

/** Called when the list has placed its rows. Phones read them by their position anyway. */
export const useReadingOrder = (
  _list: { readonly current: ScrolledList | null },
  _isInverted: boolean,
): (() => void) | undefined => undefined;
