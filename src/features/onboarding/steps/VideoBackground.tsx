/*
 * Lays the children over a centred video: their layer is positioned absolutely and rendered after
 * the video, so it covers the page without moving the video.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { CenterVideo } from '@/features/onboarding/CenterVideo';

export const VideoBackground = ({ uri, children }: PropsWithChildren<{ uri: string }>) => (
  <View style={styles.page}>
    <CenterVideo uri={uri} />
    <View style={styles.front}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  front: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
