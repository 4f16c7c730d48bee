import { StyleSheet, View } from 'react-native';
import type { ButtonPalette } from '@/theme/Button';
import { TEXTURE } from '@/theme/TEXTURE';
import { Width } from '@/theme/Width';
import { ImageBasic } from './ImageBasic';

/** Paper texture over a control's colour. It is larger than any control, which therefore has to clip it. */
export const PaperTexture = ({ name }: { name: ButtonPalette['Texture'] }) => (
  <View pointerEvents="none" style={styles.paper}>
    <ImageBasic cover asset={{ uri: TEXTURE.buttonBackground(name) }} width={2 * Width.Screen} height={800} />
  </View>
);

const styles = StyleSheet.create({ paper: { position: 'absolute', top: -10, left: 0, opacity: 0.2 } });
