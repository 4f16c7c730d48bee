import { Image } from 'expo-image';

/** Loads pictures before they are shown. What fails now is loaded again by the page that shows it. */
export const prefetch = (addresses: string[]): void => {
  Image.prefetch(addresses).catch(() => {});
};
