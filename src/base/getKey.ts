/** Prefixes the keys of values that the app stores on the device. */
export const getKey = (key: string) => `@virel/${key}`;
