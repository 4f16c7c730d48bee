import { drawScene, type ScenePage } from '../scenes/drawScene';
import type { GetHandler } from './Call';

const PAGES: readonly string[] = ['avatar', 'foyer', 'room', 'neutral'] satisfies ScenePage[];

/** Serves "/v1/avatar" and similar pages: an avatar or a room, as the query describes it. */
export const scenePage: GetHandler = ({ rest, query }) =>
  PAGES.includes(rest)
    ? { type: 'text/html; charset=utf-8', body: drawScene(rest as ScenePage, query) }
    : null;
