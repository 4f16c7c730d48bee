/** A browser loads the newest code at every start. */
export const checkForUpdate = async (): Promise<boolean> => false;

export const downloadUpdate = async (): Promise<void> => undefined;
