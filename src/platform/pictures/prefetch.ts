import { Image } from 'expo-image';

/** A picture that fails to load is requested again by the page that shows it. */
export const prefetch = (addresses: string[]): void => {
  Image.prefetch(addresses).catch(() => {});
};
