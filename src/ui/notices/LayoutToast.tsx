import { StyleSheet } from 'react-native';

import { DIM_WIDTH } from '@/base/screen';
import { Colors } from '@/theme/Colors';
import { IMG, IMG_SYSTEM } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { ImageBasic } from '@/ui/pictures/ImageBasic';
import { ImageIcon } from '@/ui/pictures/ImageIcon';

export interface LayoutToastProps {
  body: string;
  isDark?: boolean;
  isError?: boolean;
  isXp?: boolean;
  /** Makes the card stand out on a light screen. */
  hasShadow?: boolean;
}

/** Texts this long wrap, so the icon is aligned with their first line. */
const LONG_TEXT = 45;

export function LayoutToast({ body, isDark, isError, isXp, hasShadow }: LayoutToastProps) {
  return (
    <LayoutBox
      paddingTop="S"
      paddingBottom="S"
      paddingLeft="M"
      paddingRight="M"
      borderRadius="M"
      backgroundColor={isDark ? 'CosmicHaze' : 'Paper'}
      borderColor={isDark ? 'Carbon' : 'Paper'}
      style={[styles.card, hasShadow && styles.shadow]}
    >
      <LayoutFlex row start align={body.length < LONG_TEXT}>
        {isXp ? (
          <ImageBasic
            asset={{ uri: IMG_SYSTEM.ToastLightning }}
            width={Width.ImageXXS}
            height={Width.ImageXXS}
            cover
          />
        ) : (
          <ImageIcon icon={isError ? IMG.WARNING_CIRCLE : IMG.TOAST_CHECK} size="ImageXXS" />
        )}
        <OKASpacer.S row />
        <OKAText.Body2 shrink white={isDark}>
          {body}
        </OKAText.Body2>
      </LayoutFlex>
    </LayoutBox>
  );
}

const styles = StyleSheet.create({
  card: { width: DIM_WIDTH - 2 * Space.S },
  shadow: { boxShadow: `0 4px 22px ${Colors.Carbon}66` },
});
