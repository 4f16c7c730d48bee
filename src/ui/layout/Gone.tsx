import { StyleSheet, View } from 'react-native';
import { goBack } from '@/base/navigation/navigate';
import { IMG_LEAGUES } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKAButton } from '@/ui/OKAButton';
import { OKAText } from '@/ui/OKAText';
import { ImageBasic } from '@/ui/pictures/ImageBasic';

interface GoneProps {
  /** What was looked for, such as "group". */
  what: string;
  /** Replaces the text made from `what`. */
  title?: string;
  body?: string;
  isDark?: boolean;
}

/** Shown in place of something that was deleted or has never existed. */
export const Gone = ({ what, title, body, isDark }: GoneProps) => (
  <View style={styles.column}>
    <ImageBasic asset={{ uri: IMG_LEAGUES.Cactus }} width={Width.ImageXL} height={Width.ImageXL} />
    <OKAText.H4 role="heading" center white={isDark}>
      {title ?? `This ${what} doesn't exist any more`}
    </OKAText.H4>
    {body && (
      <OKAText.Body1 center white={isDark}>
        {body}
      </OKAText.Body1>
    )}
    <OKAButton.Primary isSmall isDark={isDark} buttonStyle={styles.button} onPress={() => goBack()}>
      Back
    </OKAButton.Primary>
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: Space.M, padding: Space.M },
  button: { alignSelf: 'center' },
});
