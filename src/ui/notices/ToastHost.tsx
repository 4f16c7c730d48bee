import { StyleSheet, View } from 'react-native';
import Animated, { FadeInUp, FadeOutUp, LinearTransition } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Space } from '@/theme/Space';
import { TapArea } from '@/ui/controls/TapArea';
import { LayoutToast } from './LayoutToast';
import { hideToast, useToastStore } from './toasts';

/** Rendered once, above the whole app. */
export function ToastHost() {
  const toasts = useToastStore((state) => state.toasts);
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.host, { top: insets.top + Space.XS }]} pointerEvents="box-none">
      {toasts.map(({ id, ...card }) => (
        <Animated.View key={id} entering={FadeInUp} exiting={FadeOutUp} layout={LinearTransition}>
          <TapArea onPress={() => hideToast(id)}>
            <LayoutToast {...card} />
          </TapArea>
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  host: { position: 'absolute', left: 0, right: 0, alignItems: 'center', gap: Space.XS },
});
