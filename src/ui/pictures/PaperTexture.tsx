import { StyleSheet, View } from 'react-native';
import type { ButtonPalette } from '@/theme/Button';
import { TEXTURE } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Width } from '@/theme/Width';
import { ImageBasic } from './ImageBasic';

/** Paper texture over the colour of a round control, which must not clip its own touch area. */
export const PaperTexture = ({ name }: { name: ButtonPalette['Texture'] }) => (
  <View pointerEvents="none" style={styles.clip}>
    <View style={styles.paper}>
      <ImageBasic
        cover
        asset={{ uri: TEXTURE.buttonBackground(name) }}
        width={2 * Width.Screen}
        height={800}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  clip: { ...StyleSheet.absoluteFill, borderRadius: Radius.Round, overflow: 'hidden' },
  paper: { position: 'absolute', top: -10, left: 0, opacity: 0.2 },
});
