/*
 * Draws a fixed row, the `JUST_JAMMING` tile in its dark variant beside a caption. It takes no
 * props and holds no state, so its content is the same on each render.
 */
import { StyleSheet } from 'react-native';
import { Space } from '@/theme/Space';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { OKA } from '@/ui/OKA';
import { JUST_JAMMING } from './SONG_TYPE_META';
import { SongCardIcon } from './SongCardIcon';

/** Shown to a player who has chosen nothing to play. */
export function SongCardPlayer() {
  return (
    <LayoutBox row padding="S" borderRadius="M" backgroundColor="Galactic" style={styles.card}>
      <SongCardIcon songType={JUST_JAMMING} isDark />
      <OKA.Text.Body2 white>Just jamming</OKA.Text.Body2>
    </LayoutBox>
  );
}

const styles = StyleSheet.create({
  card: { gap: Space.M, justifyContent: 'flex-start', alignItems: 'center' },
});
