import { Image } from 'expo-image';

import { getPictureAddress } from './getPictureAddress';

/** Loads pictures that the next page shows, so that they are there when it opens. */
export const prefetchPictures = (uris: readonly string[]): void => {
  // What fails now is loaded again by the page that shows it.
  Image.prefetch(uris.map(getPictureAddress)).catch(() => {});
};
