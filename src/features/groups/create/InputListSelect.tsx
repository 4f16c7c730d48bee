import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  title: string;
  body?: string;
  valueSet: readonly { label: string; tag: string }[];
  value: string;
  setValue: (tag: string) => void;
}

/** A single choice from a short list that is always visible. */
export const InputListSelect = ({ title, body, valueSet, value, setValue }: Props) => (
  <View>
    <OKA.TitleBody.H5 title={title} body={body} />
    <OKA.Space.XS />
    <View role="radiogroup" aria-label={title}>
      {valueSet.map(({ label, tag }) => (
        <ListItemRadioButton
          key={tag}
          label={label}
          isSelected={tag === value}
          onPress={() => setValue(tag)}
        />
      ))}
    </View>
  </View>
);

interface ItemProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
}

const ListItemRadioButton = ({ label, isSelected, onPress }: ItemProps) => (
  <PlainPressable
    role="radio"
    aria-checked={isSelected}
    aria-label={label}
    onPress={onPress}
    style={styles.item}
  >
    <View style={[styles.mark, isSelected && styles.marked]}>
      {isSelected && <View style={styles.dot} />}
    </View>
    <OKA.Text.Body1 shrink>{label}</OKA.Text.Body1>
  </PlainPressable>
);

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.S,
    minHeight: FINGER,
    paddingVertical: Space.XS,
  },
  mark: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: Radius.Round,
    borderColor: Colors.Gravity,
    backgroundColor: Colors.White,
  },
  marked: { borderColor: Colors.Carbon, backgroundColor: Colors.Carbon },
  dot: { width: 8, height: 8, borderRadius: Radius.Round, backgroundColor: Colors.White },
});
