import { StyleSheet } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { ImageInstrument } from '@/ui/pictures/ImageInstrument';

interface Props {
  /** Key of the instrument. */
  tag?: string;
  'aria-label': string;
  onPress: () => void;
}

export const InstrumentButton = ({ tag, ...control }: Props) => (
  <PlainPressable {...control} style={styles.circle}>
    {tag && <ImageInstrument tag={tag} width={Width.ImageXS} />}
  </PlainPressable>
);

const styles = StyleSheet.create({
  circle: {
    width: Space.XXL,
    height: Space.XXL,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.Round,
    backgroundColor: Colors.CosmicHaze,
  },
});
