import { StyleSheet } from 'react-native';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { IconName } from '@/ui/icons/ICON_SVG';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import { Colors } from '@/ui/theme/Colors';
import { Space } from '@/ui/theme/Space';

/** What a swipe reveals. */
export function DeleteSwipe({ icon, onPress }: { icon: IconName; onPress: () => void }) {
  return (
    <PlainPressable aria-label="Remove" onPress={onPress} style={styles.area}>
      <ImageSvg icon={icon} color="Clay" />
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  area: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Space.L,
    backgroundColor: Colors.Ruby,
  },
});
