/** Phones have their emoji. */
export const addEmojiFonts = async (): Promise<void> => {};
