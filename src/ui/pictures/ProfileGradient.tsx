import { StyleSheet, View } from 'react-native';
import { TEXTURE } from '@/theme/pictures';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

/** The texture of a profile colour, drawn behind its siblings. `colorIndex` is 1 to 5. */
export const ProfileGradient = ({ colorIndex }: { colorIndex: number }) => (
  <View pointerEvents="none" style={styles.place}>
    <OKA.Image
      cover
      asset={{ uri: TEXTURE.profileGradient(colorIndex) }}
      width={Width.Screen}
      height={Width.ImageXXL}
    />
  </View>
);

const styles = StyleSheet.create({ place: { position: 'absolute', top: 0, left: 0 } });
