import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

export const AdminBadge = ({ isHighlight }: { isHighlight?: boolean }) => (
  <View style={[styles.pill, isHighlight && styles.onHighlight]}>
    <OKA.Text.Desc2>Admin</OKA.Text.Desc2>
  </View>
);

const styles = StyleSheet.create({
  pill: { paddingHorizontal: Space.XS, borderRadius: Radius.Round, backgroundColor: Colors.Paper },
  onHighlight: { backgroundColor: Colors.White },
});
