/** Phones have no address bar. */
export const dropAddress = (_isShown: (address: string) => boolean): void => undefined;
