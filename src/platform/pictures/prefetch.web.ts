export const prefetch = (addresses: string[]): void => {
  for (const address of addresses) new Image().src = address;
};
