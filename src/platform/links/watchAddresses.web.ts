/** A browser opens each address as a new page. */
export const watchAddresses = (_onAddress: (address: string) => void) => (): void => undefined;

/** Resets the address of a page that has been closed, so that reloading the app doesn't open it again. */
export function dropAddress(isShown: (address: string) => boolean): void {
  if (location.pathname + location.search !== '/' && !isShown(location.href)) {
    history.replaceState(history.state, '', '/');
  }
}
