import { memo } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import { useAppState } from '@/common/useAppState';
import { SceneSpecs } from '@/data/scenes/contract/SceneSpecs';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { Space } from '@/theme/Space';
import { SceneWebView } from './SceneWebView';

interface Props {
  studio: Pick<StudioRecord, 'vectorAvatar' | 'vectorRoom' | 'tag' | 'avatarConfiguration' | 'isPerformance'>;
  onPress?: () => void;
  pressLabel?: string;
  width?: number;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** Removes the web view while the app is in the background. */
export const StudioSceneRoom = memo(function StudioSceneRoom({
  studio,
  onPress,
  pressLabel,
  width,
  onLayout,
}: Props) {
  const { isAppActive } = useAppState();
  const { vectorAvatar, vectorRoom, tag, avatarConfiguration, isPerformance = false } = studio;
  if (!vectorAvatar || !vectorRoom) return null;
  const { url, margin } = SceneSpecs.room;
  return (
    <View style={styles.row}>
      <SceneWebView
        uri={url({ vectorAvatar, vectorRoom, avatarConfiguration, instrument: tag, isPerformance })}
        margin={width === undefined ? Space[margin] : -(DIM_WIDTH - width) / 2}
        backgroundColor="Transparent"
        loadingMessage="Building studio..."
        onPress={onPress}
        pressLabel={pressLabel}
        onLayout={onLayout}
        isHidden={!isAppActive}
      />
    </View>
  );
});

const styles = StyleSheet.create({ row: { width: '100%', alignItems: 'center' } });
