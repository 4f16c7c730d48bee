/** Told in words for the user. */
export type OnError = (text: string) => void;
