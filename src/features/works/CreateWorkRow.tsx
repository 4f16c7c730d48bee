import { View } from 'react-native';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { OKA } from '@/ui/OKA';

interface Props {
  /** What the picker searches for: "piece". */
  word: string;
  isDark?: boolean;
  onPress: () => void;
}

/** Leads to making a work of one's own when the song picker doesn't know it. */
export const CreateWorkRow = ({ word, isDark, onPress }: Props) => (
  <>
    <OKA.Space.L />
    <LayoutBox
      row
      center
      full
      borderRadius="M"
      backgroundColor={isDark ? 'Galactic' : 'Paper'}
      aria-label={`Can't find your ${word}? Add a custom one to your library`}
      onPress={onPress}
    >
      <View style={{ flex: 1 }}>
        <OKA.Text.Body2 bold white={isDark}>{`Can't find your ${word}?`}</OKA.Text.Body2>
        <OKA.Text.Desc1 color="Pebble">Add a custom one to your library</OKA.Text.Desc1>
      </View>
      <OKA.Svg icon="ChevronRight_S" small color={isDark ? 'Paper' : 'Carbon'} />
    </LayoutBox>
  </>
);
