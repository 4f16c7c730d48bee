import { StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { JUST_JAMMING } from '@/ui/songs/JUST_JAMMING';
import { SongCard } from '@/ui/songs/SongCard';

interface Props {
  playlist: readonly SongMinRecord[];
  currentSongId?: string;
  isMine: boolean;
  onPress: (songId: string) => unknown;
  /** If absent, songs can't be removed. */
  onRemove?: (songId: string) => unknown;
}

/** Playlists are short, so the cards aren't virtualized. */
export const PlaylistCards = ({ playlist, currentSongId, isMine, onPress, onRemove }: Props) => (
  <View style={styles.cards}>
    {playlist.map((song) => (
      <SongCard.Swipeable
        key={song.id}
        song={song}
        width={DIM_WIDTH - 2 * Space.M}
        isPlaying={song.id === currentSongId}
        disableSwipe={!onRemove}
        onPress={() => onPress(song.id)}
        onPressDelete={() => onRemove?.(song.id)}
      />
    ))}
    {playlist.length === 0 && (isMine ? <Invitation /> : <SongCard.Search isDark {...JAMMING} />)}
  </View>
);

const JAMMING = { name: 'Just jamming', composer: '', songType: JUST_JAMMING };

const Invitation = () => (
  <OKA.Text.Body2 color="Gravity">
    You’re “Just jamming” right now... add some Pieces or Techniques you want to play today.
  </OKA.Text.Body2>
);

const styles = StyleSheet.create({ cards: { gap: Space.XS, paddingVertical: Space.M } });
