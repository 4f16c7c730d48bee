import { prefetch } from '@/platform/pictures/prefetch';
import { getPictureAddress } from './getPictureAddress';

/** Loads the pictures of the next page in advance. */
export const prefetchPictures = (uris: readonly string[]): void => prefetch(uris.map(getPictureAddress));
