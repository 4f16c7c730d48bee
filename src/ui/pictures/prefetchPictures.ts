import { prefetch } from '@/platform/pictures/prefetch';
import { getPictureAddress } from './getPictureAddress';

/** Loads pictures that the next page shows, so that they are there when it opens. */
export const prefetchPictures = (uris: readonly string[]): void => prefetch(uris.map(getPictureAddress));
