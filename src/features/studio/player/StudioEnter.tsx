import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnnounced } from '@/platform/announcements/useAnnounced';
import { Lottie } from '@/platform/lottie/Lottie';
import { Colors } from '@/theme/Colors';
import { OKA } from '@/ui/OKA';
import { Overlay } from '@/ui/sheets/OverlayHost';
import { openingDoor } from './openingDoor';

const SHOWN_MS = 3000;
const SIZE = 300;

interface Props {
  isPrivate?: boolean;
  isDemo?: boolean;
}

/** Covers a studio for its first seconds. */
export function StudioEnter({ isPrivate, isDemo }: Props) {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(false), SHOWN_MS);
    return () => clearTimeout(timer);
  }, []);
  const kind = isDemo ? 'demo ' : isPrivate ? 'private ' : '';
  const text = `Opening your ${kind}studio`;
  useAnnounced(text);
  if (!isShown) return null;
  return (
    <Overlay isOpen>
      <View style={styles.layer}>
        <Lottie source={openingDoor} width={SIZE} height={SIZE} loop={false} />
        <OKA.Text.H3 center white>
          {text}
        </OKA.Text.H3>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.DeepSpace,
  },
});
