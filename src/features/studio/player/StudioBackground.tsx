import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { Space } from '@/theme/Space';
import { Spotlight } from '@/ui/pictures/Spotlight';
import { StudioVideoBackground } from './StudioVideoBackground';

export const StudioBackground = ({ studio, children }: { studio: StudioRecord; children: ReactNode }) => (
  <>
    <StudioVideoBackground studio={studio} />
    <View style={styles.scene}>{children}</View>
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      <Spotlight />
    </View>
  </>
);

const styles = StyleSheet.create({ scene: { ...StyleSheet.absoluteFill, paddingTop: Space.L } });
