import { View } from 'react-native';
import { OKA } from '@/ui/OKA';

interface Props {
  /** What is being searched for, such as "piece". */
  word: string;
  isDark?: boolean;
  onPress: () => void;
}

/** Offered by the song picker for works that it can't find. */
export const CreateWorkRow = ({ word, isDark, onPress }: Props) => (
  <>
    <OKA.Space.L />
    <OKA.Box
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
    </OKA.Box>
  </>
);
