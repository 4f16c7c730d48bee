/*
 * Provides the layout, the text block, the loading page and the back button handling that result
 * pages share. The content scrolls, while the footer lies over its lower end. The footer's
 * measured height is fed back as bottom padding, so the last content can be scrolled clear of it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goToTab } from '@/base/navigation/navigate';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { DIM_WIDTH, PAGE_HEIGHT } from '@/base/screen';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { type ColorName, Colors } from '@/theme/Colors';
import { IMG_PERSONALIZE } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { ProfileLoading } from '@/ui/layout/ProfileLoading';
import { OKA } from '@/ui/OKA';
import { Spotlight } from '@/ui/pictures/Spotlight';

interface Props {
  backgroundColor?: ColorName;
  /**
   * Rendered first inside the scroll view, so it lies behind the content and moves with it.
   */
  backdrop?: ReactNode;
  hasRays?: boolean;
  /**
   * Drawn after the scroll view and outside it, so it stays in place while the content scrolls.
   */
  hasSpotlight?: boolean;
  /** What "Continue" does, and the back button too. Without it, Back goes to the dashboard. */
  onContinue?: () => void;
  /** Replaces the "Continue" button, fixed at the bottom above the scrolling content. */
  footer?: ReactNode;
  children: ReactNode;
}

/** Common layout of the pages shown after a studio. */
export function ResultPage({
  backgroundColor = 'DeepSpace',
  backdrop,
  hasRays,
  hasSpotlight,
  onContinue,
  footer = onContinue && <OKA.ButtonSticky isBelow isDark buttonText="Continue" onPress={onContinue} />,
  children,
}: Props) {
  useResultBack(onContinue);
  const { top } = useSafeAreaInsets();
  // An estimate for the first render, replaced when the footer is laid out. Without a footer
  // nothing is measured and this value remains the padding.
  const [footerHeight, setFooterHeight] = useState(Space.XXXXXL + Space.XL);
  // Must be a six-digit hex colour, because the footer's gradient appends "00" to get its
  // transparent form. The fade covers the top Space.L of the footer: if the footer is five times
  // as high, it ends at 0.2 and the rest is opaque.
  const color = Colors[backgroundColor];
  // The videos only blend with a background inside the same scroll view.
  const area = { paddingTop: top + Space.L, paddingBottom: footerHeight, backgroundColor: color };
  return (
    <OKA.Page backgroundColor={backgroundColor}>
      <OKA.Scroll contentContainerStyle={[styles.content, area]}>
        {backdrop}
        {hasRays && (
          <OKA.ImageMask uri={IMG_PERSONALIZE.RoomRays} width={DIM_WIDTH} height={PAGE_HEIGHT} zIndex={0} />
        )}
        {children}
      </OKA.Scroll>
      {hasSpotlight && <Spotlight />}
      {footer && (
        <View
          style={styles.footer}
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        >
          <LinearGradient
            colors={[`${color}00`, color]}
            locations={[0, Space.L / footerHeight]}
            style={StyleSheet.absoluteFill}
          />
          {footer}
        </View>
      )}
    </OKA.Page>
  );
}

interface ResultTextProps {
  /**
   * Left out entirely when undefined, so it takes up no gap above the title.
   */
  overline?: string;
  title: string;
  body: string;
}

export const ResultText = ({ overline, title, body }: ResultTextProps) => (
  <View style={styles.texts}>
    {overline && <OKA.Text.Overline color="Clay">{overline}</OKA.Text.Overline>}
    <OKA.Text.H1 white center>
      {title}
    </OKA.Text.H1>
    <OKA.Text.Body1 center color="Clay">
      {body}
    </OKA.Text.Body1>
  </View>
);

/**
 * Stands in while there is no result to show. There is nothing to continue to yet, so Back goes to
 * the dashboard.
 */
export function LoadingResult({ backgroundColor = 'DeepSpace' }: { backgroundColor?: ColorName }) {
  useResultBack();
  return (
    <OKA.Page backgroundColor={backgroundColor}>
      <ProfileLoading />
    </OKA.Page>
  );
}

/** Back never returns to the page that opened the studio, which is over. */
export function useResultBack(goOn: () => void = goToDashboard): void {
  // Returning true marks the press as handled, which keeps the default back navigation from
  // running as well.
  useBackPress(useScreenFocus(), () => {
    goOn();
    return true;
  });
}

/**
 * Can be declared below its use as a default argument, since defaults are evaluated on each call
 * and not when the module loads.
 */
const goToDashboard = () => goToTab('Dashboard');

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: Space.M, gap: Space.L },
  footer: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  texts: { alignItems: 'center', alignSelf: 'stretch', gap: Space.XS },
});
