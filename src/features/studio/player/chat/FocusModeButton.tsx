import { StyleSheet } from 'react-native';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { useFocusMode } from './useFocusMode';

/** Replaces the input field while focus mode is on. */
export function FocusModeButton({ studio }: { studio: StudioRecord }) {
  const setFocus = useFocusMode(studio);
  return (
    <PlainPressable
      aria-label="Focus mode on. Turn it off"
      onPress={() => setFocus(false)}
      style={styles.row}
    >
      <OKA.Svg icon="Moon" xs circle color="Paper" backgroundColor="CosmicHaze" style={styles.icon} />
      <OKA.Text.Desc1 color="Gravity">Focus mode on</OKA.Text.Desc1>
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  icon: { borderWidth: 1, borderColor: Colors.Paper },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Space.XS, minHeight: Space.XXL },
});
