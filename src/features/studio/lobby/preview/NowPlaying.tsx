import { StyleSheet, View } from 'react-native';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { getSongTypeMeta } from '@/ui/songs/SONG_TYPE_META';

/** Indexed by song type. The other types have an icon. */
const PICTURES = [IMG_SYSTEM.MusicNote, IMG_SYSTEM.Wrench];

interface Props {
  name: string;
  composer?: string;
  songType: number;
  width: number;
  center?: boolean;
}

export function NowPlaying({ name, composer, songType, width, center }: Props) {
  const uri = PICTURES[songType];
  return (
    <View style={[styles.row, { width }, center && styles.center]}>
      {uri ? (
        <OKA.Image asset={{ uri }} width={Width.ImageXXXS} height={Width.ImageXXXS} />
      ) : (
        <OKA.Svg small icon={getSongTypeMeta(songType).icon} style={styles.icon} />
      )}
      {name ? (
        <OKA.Text.Desc1 shrink numberOfLines={1}>
          {name}
        </OKA.Text.Desc1>
      ) : null}
      {composer ? (
        <OKA.Text.Desc1 shrink numberOfLines={1} color="Pebble">
          {composer}
        </OKA.Text.Desc1>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS },
  center: { justifyContent: 'center' },
  icon: { opacity: 0.5 },
});
