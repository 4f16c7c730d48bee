import { memo, type ReactNode, useEffect, useId, useRef } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type View,
  type ViewStyle,
} from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useBackPress } from '@/platform/backButton/useBackPress';
import { takeFocus } from '@/platform/cover/takeFocus';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { KeepTouches } from '@/platform/touch/KeepTouches';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { KeyboardSpace } from '@/ui/fields/KeyboardSpace';
import { usePresence } from '@/ui/layout/usePresence';
import { TitleIdContext } from '@/ui/texts/TitleIdContext';
import { useSheetCloser } from './closeSheets';
import { Overlay } from './OverlayHost';
import { type SheetHeights, useSheetDrag } from './useSheetDrag';

/** Duration of the opening and closing animation of sheets, dialogs and overlays. */
export const ANIMATION_DURATION_MS = 250;

type CloseReason = 'swipe' | 'backdrop-tap' | 'system-back';

export interface BaseSheetProps {
  children?: ReactNode;
  visible: boolean;
  /** The user asks to close; the owner decides whether to hide the sheet. */
  onBack?: (reason: CloseReason) => void;
  animationDurationMS?: number;
  isDark?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Neither a swipe, a tap on the backdrop nor the system's back action closes the sheet. */
  isDisableSwipe?: boolean;
  /** A tap on the backdrop doesn't close the sheet. */
  isDisableBackdrop?: boolean;
  /** The panel can't be dragged. */
  isDisableDrag?: boolean;
  /** Two heights between which the panel can be dragged. It opens at the lower one. */
  heights?: SheetHeights;
  /** Moves the panel to the upper height. */
  isRaised?: boolean;
  /** Slides the panel out of sight but keeps its content mounted while another page is on top. */
  isAside?: boolean;
  backdropOpacity?: number;
  /** Name for screen readers; defaults to the first heading. */
  label?: string;
}

/** The base of everything that slides up from the bottom edge: a dimmed backdrop and a panel. */
export const BaseSheet = memo(function BaseSheet(props: BaseSheetProps) {
  const isPresent = usePresence(props.visible, props.animationDurationMS ?? ANIMATION_DURATION_MS);
  if (!isPresent) return null;
  const isShown = props.visible && !props.isAside;
  return (
    <Overlay isOpen={isShown}>
      <SlidingPanel {...props} visible={isShown} />
    </Overlay>
  );
});

function SlidingPanel({
  children,
  visible,
  onBack,
  animationDurationMS = ANIMATION_DURATION_MS,
  isDark = false,
  style,
  isDisableSwipe = false,
  isDisableBackdrop = false,
  isDisableDrag = false,
  heights,
  isRaised = false,
  backdropOpacity = 0.4,
  label,
}: BaseSheetProps) {
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const progress = useSharedValue(0);
  const panel = useRef<View>(null);
  const id = useId();
  const titleId = label ? undefined : id;
  const { pan, dragged, heightStyle } = useSheetDrag({
    isEnabled: !isDisableSwipe && !isDisableDrag,
    heights,
    isRaised,
    duration: animationDurationMS,
    onSwipe: () => {
      dismissKeyboard();
      onBack?.('swipe');
    },
  });

  useEffect(() => {
    progress.value = withTiming(visible ? 1 : 0, { duration: animationDurationMS });
  }, [visible, animationDurationMS, progress]);

  useEffect(() => (visible ? takeFocus(panel.current, titleId) : undefined), [visible, titleId]);

  const backdropStyle = useAnimatedStyle(() => ({ opacity: progress.value * backdropOpacity }));
  const panelStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - progress.value) * height + dragged.value }],
  }));

  const leave = () => onBack?.('system-back');
  useBackPress(visible, () => {
    if (!isDisableSwipe) leave();
    return true;
  });
  useSheetCloser(visible && !isDisableSwipe, leave);

  const isBackdropActive = !isDisableSwipe && !isDisableBackdrop;
  return (
    <>
      <Animated.View style={[styles.backdrop, backdropStyle]} />
      <Animated.View style={[styles.column, panelStyle]}>
        <Pressable
          style={styles.beside}
          disabled={!isBackdropActive}
          role={isBackdropActive ? 'button' : undefined}
          aria-label={isBackdropActive ? 'Close' : undefined}
          onPress={() => {
            onBack?.('backdrop-tap');
            dismissKeyboard();
          }}
        />
        <GestureDetector gesture={pan}>
          <Animated.View
            ref={panel}
            role="dialog"
            aria-modal
            aria-label={label}
            aria-labelledby={titleId}
            style={[
              styles.panel,
              { paddingBottom: insets.bottom ? insets.bottom + Space.XS : Space.L },
              style,
              isDark && styles.dark,
              heightStyle,
            ]}
          >
            <KeepTouches style={styles.edge} />
            <TitleIdContext value={titleId}>{children}</TitleIdContext>
            <KeyboardSpace />
          </Animated.View>
        </GestureDetector>
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: Colors.Black },
  column: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  beside: { flex: 1 },
  panel: {
    flexShrink: 1,
    backgroundColor: Colors.White,
    borderTopLeftRadius: Radius.L,
    borderTopRightRadius: Radius.L,
  },
  /** Above a tall panel, the backdrop is so narrow that a browser gives it the touches on the panel's edge. */
  edge: { position: 'absolute', zIndex: 0, top: 0, left: 0, right: 0, height: Space.S },
  dark: { backgroundColor: Colors.Cosmic },
});
