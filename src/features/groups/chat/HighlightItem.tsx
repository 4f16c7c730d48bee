import { StyleSheet, View } from 'react-native';
import { AdminBadge } from '@/features/chat/public/AdminBadge';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

interface Props {
  message: { name: string; avatarUrl: string; body: string };
}

export const HighlightItem = ({ message: { name, avatarUrl, body } }: Props) => (
  <View style={styles.card}>
    <View style={styles.line}>
      <OKA.Svg xs icon="Sparkle_XS" color="Amethyst" />
      <OKA.Text.Desc1 color="Constellation">Highlight</OKA.Text.Desc1>
    </View>
    <View style={styles.row}>
      <OKA.Avatar uri={avatarUrl} width={Width.ImageXS} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <OKA.Text.H6>{name}</OKA.Text.H6>
          <AdminBadge />
        </View>
        <OKA.Text.Body2>{body}</OKA.Text.Body2>
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    gap: Space.XS,
    padding: Space.S,
    borderWidth: 1,
    borderColor: Colors.Amethyst,
    borderRadius: Radius.L,
    backgroundColor: Colors.White,
    boxShadow: `0 10px 10px ${Colors.Aurora}40`,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: Space.S },
  texts: { flex: 1 },
});
