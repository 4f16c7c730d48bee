import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { NavShade } from './NavShade';
import { StudioIdForStaff } from './StudioIdForStaff';

interface Props {
  studio: StudioRecord;
  onPressClose: () => void;
  children?: ReactNode;
}

export function StudioHeader({ studio, onPressClose, children }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top + Space.XS }]} pointerEvents="box-none">
      <NavShade sceneTop={Space.L} />
      <View>
        <OKA.Svg icon="X" color="Pebble" aria-label="Close studio" onPress={onPressClose} />
        <StudioIdForStaff studioId={studio.id} />
      </View>
      <View style={styles.right} pointerEvents="box-none">
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    paddingHorizontal: Space.M,
  },
  right: { flexDirection: 'row', alignItems: 'flex-start', gap: Space.XS },
});
