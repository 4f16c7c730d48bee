import { View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Space, type SpaceSize } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

interface Props {
  label: string;
  paddingBottom?: SpaceSize;
}

export const SectionHeader = ({ label, paddingBottom = 'M' }: Props) => (
  <View
    accessible
    role="heading"
    aria-label={label}
    style={{ paddingHorizontal: Space.M, paddingBottom: Space[paddingBottom] }}
  >
    <OKA.Text.H5 color="Pebble">{label}</OKA.Text.H5>
    <OKA.Space.XXS />
    <View style={{ height: 1, backgroundColor: Colors.Clay }} />
  </View>
);
