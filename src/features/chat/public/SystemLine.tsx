import { StyleSheet, View } from 'react-native';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

export const SystemLine = ({ time, body }: { time: string; body?: string }) => (
  <View style={styles.lines}>
    <OKA.Text.Desc2 center color="Pebble">
      {time}
    </OKA.Text.Desc2>
    <OKA.Text.Desc1 center color="Pebble">
      {body}
    </OKA.Text.Desc1>
  </View>
);

const styles = StyleSheet.create({ lines: { padding: Space.M, gap: Space.XXS } });
