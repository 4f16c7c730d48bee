import { type ReactNode, useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { closePage } from '@/base/navigation/navigate';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { OKA } from '@/ui/OKA';
import { ImageCover } from '@/ui/pictures/ImageCover';
import { LinearProgress } from '@/ui/progress/LinearProgress';
import { getSongTypeMeta } from '@/ui/songs/SONG_TYPE_META';

interface Props {
  /** Starts at 0. */
  step: number;
  /** Returns to the previous step; absent if there is no way back. */
  onBack?: () => void;
  /** The work that is written about gives the header its colours. */
  work?: { songType: number };
  children: ReactNode;
}

/** A step of a form, with the progress at the top. X closes the whole form. */
export function StepPage({ step, onBack, work, children }: Props) {
  const { top } = useSafeAreaInsets();
  const scroll = useRef<ScrollView>(null);
  useBackPress(useScreenFocus() && onBack !== undefined, () => {
    onBack?.();
    return true;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step begins at its top
  useEffect(() => scroll.current?.scrollTo({ y: 0, animated: false }), [step]);
  return (
    <OKA.Screen>
      <View style={styles.cover}>
        {work && <ImageCover isLarge avatarUrl={getSongTypeMeta(work.songType).textureLt} />}
      </View>
      <View style={[styles.top, { paddingTop: top + Space.S }]}>
        <OKA.Svg icon="X" onPress={closePage} style={styles.close} />
        <LinearProgress width={Width.Screen / 2} percentComplete={(step + 2) / 3} />
        <View style={styles.balance} />
      </View>
      <KeyboardPage>
        <OKA.Scroll ref={scroll} contentContainerStyle={styles.content}>
          {children}
        </OKA.Scroll>
      </KeyboardPage>
    </OKA.Screen>
  );
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', top: 0, left: 0, zIndex: 0 },
  top: {
    /** Above the page, for the touch area of the close icon. */
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: Space.M,
  },
  close: { left: -Space.XXS },
  /** As wide as the close icon, so that the progress is centred. */
  balance: { width: 40 },
  content: { flexGrow: 0, gap: Space.M, padding: Space.M, paddingTop: Space.L },
});
