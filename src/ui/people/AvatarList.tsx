import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

const RING = 2;
/** Share of each picture that the next one covers. */
const COVERED = 0.45;

interface Props {
  /** Picture addresses. */
  avatars: readonly string[];
  /** The number of all people, including those without a picture in the list. */
  count?: number;
  /** Maximum number of pictures. */
  length?: number;
  iconSize?: number;
  isDark?: boolean;
}

/** Overlapping pictures, followed by how many more people there are. */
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
