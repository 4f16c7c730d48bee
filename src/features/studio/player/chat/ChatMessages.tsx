import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type LayoutRectangle, StatusBar, StyleSheet, View } from 'react-native';
import { Directions, Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { DIM_WIDTH } from '@/base/screen';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useChatContext } from '@/features/studio/engine/public/studioHooks';
import { EDGE_FADE, NO_FADE } from '@/features/studio/player/fades';
import { useRoomHeight } from '@/features/studio/player/RoomFrame';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { useIsHidden } from '@/platform/cover/HiddenContext';
import { FadeMask } from '@/platform/fadeMask/FadeMask';
import { Space } from '@/theme/Space';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { OKA } from '@/ui/OKA';
import { DrawerInputTab } from './DrawerInputTab';
import { type ChatListRef, StudioChatList } from './StudioChatList';
import { useFocusMode } from './useFocusMode';

const MOVE_MS = 250;
const HEADER_HEIGHT = 38;
/** Swipes that start further left belong to the header's button. */
const PULLED_FROM = 100;

interface Props {
  studio: StudioRecord;
  /** Position of the room. The chat starts below it. */
  sceneRect: LayoutRectangle;
  /** Height of the strip between the room and the chat. */
  nowPlayingHeight: number;
  /** The studio's controls, hidden while the chat fills the screen. */
  children: ReactNode;
}

/** The player's chat: a strip below the room, or the whole screen while writing. */
export function ChatMessages({ studio, sceneRect, nowPlayingHeight, children }: Props) {
  const [isFull, setIsFull] = useState(false);
  const { top } = useSafeAreaInsets();
  const list = useRef<ChatListRef>(null);
  const chat = useChatContext();
  const setFocus = useFocusMode(studio);
  const isInFront = useScreenFocus();
  const isHidden = useIsHidden();
  useEffect(() => {
    if (!isInFront) chat.cleanUpMemory();
  }, [chat, isInFront]);
  const close = () => setIsFull(false);
  useBackPress(isFull && isInFront, () => {
    close();
    return true;
  });

  const fullness = useSharedValue(0);
  useEffect(() => {
    fullness.value = withTiming(isFull ? 1 : 0, { duration: MOVE_MS });
    if (!isFull) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [fullness, isFull]);
  const nowPlayingEnd = Math.min(sceneRect.height, useRoomHeight()) + Space.L + nowPlayingHeight;
  const above = Math.max(0, nowPlayingEnd - top - Space.XXXL);
  // Tiny numbers would be written like "5e-7", which is refused as a part of a colour.
  const layer = useAnimatedStyle(() => ({
    backgroundColor: `rgba(0,0,0,${(0.9 * fullness.value).toFixed(3)})`,
  }));
  const gap = useAnimatedStyle(() => ({ height: above * (1 - fullness.value) }));

  const pullDown = Gesture.Fling()
    .direction(Directions.DOWN)
    .onStart(({ x }) => {
      if (x > PULLED_FROM) scheduleOnRN(close);
    });

  return (
    <View collapsable={false} pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {!isFull && (
        <View pointerEvents="box-none" style={styles.controls}>
          {children}
        </View>
      )}
      <Animated.View
        pointerEvents="box-none"
        style={[
          styles.layer,
          { top: isFull ? 0 : top + Space.XXXL, paddingTop: isFull ? top + Space.XS : 0 },
          layer,
        ]}
      >
        {isFull && (
          <GestureDetector gesture={pullDown}>
            <View style={styles.header}>
              {!isHidden && <StatusBar hidden />}
              <OKA.PillIconLabel
                icon="Moon"
                label="Focus"
                xs
                color="Paper"
                iconColor="Paper"
                backgroundColor="DeepSpace"
                borderColor="Paper"
                onPress={() => setFocus(true, close)}
              />
              <OKA.Svg icon="X" color="Gravity" aria-label="Close chat" onPress={close} />
            </View>
          </GestureDetector>
        )}
        <KeyboardPage inverted>
          <Animated.View style={gap} pointerEvents="none" />
          <FadeMask
            from="top"
            stops={isFull ? NO_FADE : EDGE_FADE}
            style={[styles.rows, !isFull && styles.strip]}
          >
            <StudioChatList ref={list} studio={studio} canLike={isFull} isQuiet={Boolean(studio.isFocus)} />
          </FadeMask>
          {studio.isPerformance ? (
            <OKA.Space.XL />
          ) : (
            <DrawerInputTab
              isDark
              studio={studio}
              messageList={list}
              isFocus={isFull}
              setIsFocus={(isFocused) => isFocused && setIsFull(true)}
            />
          )}
          <OKA.Space.S />
        </KeyboardPage>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  /** Above the chat, which is read after them. */
  controls: { ...StyleSheet.absoluteFill, zIndex: 1 },
  layer: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  header: {
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: Space.M,
  },
  rows: { flex: 1 },
  strip: { width: DIM_WIDTH - 3 * Space.M },
});
