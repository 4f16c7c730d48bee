import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DIM_WIDTH } from '@/base/screen';
import { useDecision, useStudioUpdate } from '@/features/studio/engine/public/studioHooks';
import { useAnnounced } from '@/platform/announcements/useAnnounced';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { HAS_LARGE_TEXT, useRoomHeight } from './RoomFrame';

/** Most answers come sooner. */
const EXPLAINED_AFTER_MS = 3000;
/** Large text must not reach up to the timer. */
const HEADER_HEIGHT = 80;

/** Marks the studio as busy while a break, an end or a teleport waits for the backend. */
export function DecisionNotice() {
  const top = HEADER_HEIGHT + useSafeAreaInsets().top;
  const [isExplained, setIsExplained] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsExplained(true), EXPLAINED_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  const roomHeight = useRoomHeight();
  // With large text, the notice is higher than the room, and covers what follows.
  const isHigher = HAS_LARGE_TEXT && roomHeight < DIM_WIDTH;
  return (
    <View
      style={[
        styles.notice,
        { top, height: (isHigher ? DIM_WIDTH : roomHeight) - top },
        isHigher && styles.opaque,
      ]}
      pointerEvents="box-none"
    >
      {isExplained ? <Explanation /> : <OKA.Loading />}
    </View>
  );
}

function Explanation() {
  const isWithdrawn = useDecision() === 'withdrawn';
  const { keepPlaying } = useStudioUpdate();
  const text = isWithdrawn
    ? 'If your studio is still open, your microphone opens again once we reach it.'
    : "Your microphone is muted. We'll keep trying to reach your studio.";
  useAnnounced(text);
  return (
    <>
      <OKA.Text.Body2 center white>
        {text}
      </OKA.Text.Body2>
      {!isWithdrawn && (
        <OKA.Button.Secondary isDark isSmall buttonStyle={styles.button} onPress={keepPlaying}>
          Keep playing
        </OKA.Button.Secondary>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  notice: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.M,
    paddingHorizontal: Space.M,
  },
  opaque: { backgroundColor: Colors.Black },
  button: { alignSelf: 'center' },
});
