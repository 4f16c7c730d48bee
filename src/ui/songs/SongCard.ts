import { SongCardListener } from './SongCardListener';
import { SongCardPlayer } from './SongCardPlayer';
import { SongCardSearch } from './SongCardSearch';
import { SongCardSwipeable } from './SongCardSwipeable';

/** A work's card in its forms. */
export const SongCard = {
  Base: SongCardSearch,
  Listener: SongCardListener,
  Player: SongCardPlayer,
  Search: SongCardSearch,
  Swipeable: SongCardSwipeable,
};
