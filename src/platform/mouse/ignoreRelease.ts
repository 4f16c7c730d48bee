/** Only browsers turn the end of a long press into a click. */
export const ignoreRelease = (): void => undefined;
