/*
 * Groups the song card variants under one name; `Base` and `Search` are the same component.
 */
import { SongCardListener } from './SongCardListener';
import { SongCardPlayer } from './SongCardPlayer';
import { SongCardSearch } from './SongCardSearch';
import { SongCardSwipeable } from './SongCardSwipeable';

export const SongCard = {
  Base: SongCardSearch,
  Listener: SongCardListener,
  Player: SongCardPlayer,
  Search: SongCardSearch,
  Swipeable: SongCardSwipeable,
};
