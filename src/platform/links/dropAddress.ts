/** A phone shows no address. */
export const dropAddress = (_isShown: (address: string) => boolean): void => undefined;
