import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

const RING = 2;
/** Of each face, by the next one. */
const COVERED = 0.45;

interface Props {
  /** Addresses. */
  avatars: readonly string[];
  /** Of all people, whether their picture is here or not. */
  count?: number;
  /** Most pictures drawn. */
  length?: number;
  iconSize?: number;
  isDark?: boolean;
}

/** People side by side, and how many more there are. */
export function AvatarList({ avatars, count, length = 8, iconSize = Width.ImageXS, isDark }: Props) {
  const shown = avatars.slice(0, length);
  const rest = (count ?? shown.length) - shown.length;
  const ring = { borderColor: isDark ? Colors.DeepSpace : Colors.White };
  const size = iconSize + 2 * RING;
  const overlap = COVERED * iconSize;
  const person = [styles.person, ring, { marginLeft: -overlap }];
  return (
    <View style={[styles.row, { paddingLeft: overlap }]}>
      {shown.map((uri, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two people may share a picture
        <View key={index} style={person}>
          <OKA.Avatar uri={uri} width={iconSize} isDark={isDark} />
        </View>
      ))}
      {rest > 0 && (
        <View
          style={[
            person,
            styles.rest,
            { width: size, height: size, backgroundColor: isDark ? Colors.Cosmic : Colors.Paper },
          ]}
        >
          <OKA.Text.Desc2 color={isDark ? 'Gravity' : 'Pebble'}>{`+${rest}`}</OKA.Text.Desc2>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  person: { borderWidth: RING, borderRadius: 100 },
  rest: { alignItems: 'center', justifyContent: 'center' },
});
