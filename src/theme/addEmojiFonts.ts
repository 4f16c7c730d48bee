/** Phones have emoji fonts of their own. */
export const addEmojiFonts = async (): Promise<void> => {};
