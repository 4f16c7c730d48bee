import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DIM_HEIGHT, DIM_WIDTH } from '@/app/base/screen';
import { OKA } from '@/ui/OKA';
import { Spotlight } from '@/ui/pictures/Spotlight';
import { type ColorName, Colors } from '@/ui/theme/Colors';
import { IMG_PERSONALIZE } from '@/ui/theme/IMG_PERSONALIZE';
import { Space } from '@/ui/theme/Space';

interface Props {
  backgroundColor?: ColorName;
  /** Behind everything. */
  backdrop?: ReactNode;
  /** The usual rays of light as backdrop. */
  hasRays?: boolean;
  hasSpotlight?: boolean;
  /** Stands still at the lower end. */
  footer?: ReactNode;
  children: ReactNode;
}

/** What an ended studio has brought, on a page of its own. */
export function ResultPage({
  backgroundColor = 'DeepSpace',
  backdrop,
  hasRays,
  hasSpotlight,
  footer,
  children,
}: Props) {
  const { top } = useSafeAreaInsets();
  // the films blend with what lies behind them in the same scrolling area
  const area = { paddingTop: top + Space.L, backgroundColor: Colors[backgroundColor] };
  return (
    <OKA.Page backgroundColor={backgroundColor}>
      <OKA.Scroll contentContainerStyle={[styles.content, area]}>
        {backdrop}
        {hasRays && (
          <OKA.ImageMask uri={IMG_PERSONALIZE.RoomRays} width={DIM_WIDTH} height={DIM_HEIGHT} zIndex={0} />
        )}
        {children}
      </OKA.Scroll>
      {hasSpotlight && <Spotlight />}
      {footer}
    </OKA.Page>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', padding: Space.M, gap: Space.L },
});
