import { drawPicture } from '../pictures/drawPicture';
import type { GetHandler } from './Call';

/** Serves the pictures and clips of the asset host, and those of the seeded people, groups and works. */
export const picture: GetHandler = ({ path, query }) => {
  const file = drawPicture(path, query);
  return file && { ...file, headers: { 'cache-control': 'public, max-age=86400' } };
};
