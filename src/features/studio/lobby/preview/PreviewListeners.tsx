import { StyleSheet, View } from 'react-native';
import { formatPluralString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

interface Props {
  count?: number;
  avatars?: readonly (string | null | undefined)[];
}

export function PreviewListeners({ count = 0, avatars = [] }: Props) {
  if (count <= 0) return <OKA.Space.L />;
  return (
    <OKA.Flex row start align style={styles.row}>
      {avatars
        .filter(Boolean)
        .slice(0, count)
        .map((uri, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two people may have the same picture
          <View key={index} style={[styles.avatar, index > 0 && styles.overlapping]}>
            <OKA.Avatar uri={uri} width={Width.ImageXXXS} />
          </View>
        ))}
      <OKA.Text.Desc1 color="Pebble">{formatPluralString(count, 'listener')}</OKA.Text.Desc1>
    </OKA.Flex>
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'auto', paddingVertical: Space.M },
  avatar: {
    borderWidth: 2,
    borderRadius: Radius.Round,
    borderColor: Colors.White,
    marginRight: Space.XXS,
  },
  overlapping: { marginLeft: -(Space.M + Space.XXXS) },
});
