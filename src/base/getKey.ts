/** The key under which the app keeps a value of its own on the device. */
export const getKey = (key: string) => `@virel/${key}`;
