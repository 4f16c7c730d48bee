/** A browser opens each address as a new page. */
export const watchAddresses = (_onAddress: (address: string) => void) => (): void => undefined;
