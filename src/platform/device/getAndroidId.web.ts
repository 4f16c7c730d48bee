export const getAndroidId = (): string | null => null;
