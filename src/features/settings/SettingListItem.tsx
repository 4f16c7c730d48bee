import { StyleSheet, View } from 'react-native';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';

export const SettingListItem = ({ label, onPress }: { label: string; onPress: PressHandler }) => (
  <View>
    <PlainPressable onPress={onPress} style={styles.row}>
      <View style={styles.label}>
        <OKA.Text.Body1>{label}</OKA.Text.Body1>
      </View>
      <OKA.Svg small icon="ChevronRight_S" color="Gravity" />
    </PlainPressable>
    <OKA.Line color="Paper" />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.S, paddingVertical: Space.M },
  label: { flex: 1 },
});
