/** A page that was opened by its address, and has gone, must not come back when the browser loads the app again. */
export function dropAddress(isShown: (address: string) => boolean): void {
  if (location.pathname + location.search !== '/' && !isShown(location.href)) {
    history.replaceState(history.state, '', '/');
  }
}
