import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Directions, Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { FadeInDown, FadeOutDown } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { NAV_HEIGHT_TOP, shareOfHeight } from '@/base/screen';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useChatContext } from '@/features/studio/engine/public/studioHooks';
import { EDGE_FADE, NO_FADE } from '@/features/studio/player/fades';
import { FadeMask } from '@/platform/fadeMask/FadeMask';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { SheetBaseTab } from '@/ui/sheets/SheetBaseTab';
import { DrawerChat } from './DrawerChat';

const APPEARS_AFTER_MS = 3800;
const MOVE_MS = 200;

/** What the panel behind the open chat leaves free above it. */
export const ABOVE_DRAWER = NAV_HEIGHT_TOP + 5 * Space.XL - Space.L;

const OPEN_HEIGHT = shareOfHeight(1, -ABOVE_DRAWER - Space.XS - Space.LL - 3);

interface Props {
  studio: StudioRecord;
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  /** Height that the studio's content leaves for the closed chat. */
  unexpandedChatHeight: number;
}

/** The listener's chat: a strip that fades out at the top, or a panel over most of the screen. */
export function SoloChatSheet({ studio, isOpen, setIsOpen, unexpandedChatHeight }: Props) {
  const chat = useChatContext();
  const [hasAppeared, setHasAppeared] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasAppeared(true), APPEARS_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  if (!hasAppeared) return null;

  const toggle = () => {
    if (isOpen) {
      dismissKeyboard();
      chat.cleanUpMemory();
    }
    setIsOpen(!isOpen);
  };
  const fling = Gesture.Fling()
    .direction(Directions.UP | Directions.DOWN)
    .onStart(() => scheduleOnRN(toggle));
  const height = isOpen ? OPEN_HEIGHT : unexpandedChatHeight;
  return (
    <GestureDetector gesture={fling}>
      <View style={[styles.drawer, { height }]}>
        {isOpen && (
          <Animated.View
            entering={FadeInDown.duration(MOVE_MS)}
            exiting={FadeOutDown.duration(MOVE_MS)}
            style={styles.panel}
          >
            <SheetBaseTab isDark />
          </Animated.View>
        )}
        <KeyboardPage inverted>
          <FadeMask from="top" stops={isOpen ? NO_FADE : EDGE_FADE} style={styles.content}>
            <DrawerChat studio={studio} isOpen={isOpen} setIsOpen={setIsOpen} />
          </FadeMask>
        </KeyboardPage>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  drawer: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: shareOfHeight(1, -ABOVE_DRAWER),
    paddingTop: Space.S,
    borderTopLeftRadius: Radius.L,
    borderTopRightRadius: Radius.L,
    backgroundColor: Colors.Cosmic,
  },
  content: { flex: 1 },
});
