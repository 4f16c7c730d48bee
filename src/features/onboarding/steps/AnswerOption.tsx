/*
 * Renders one selectable answer as a full-width row with a round mark at its end. It holds no
 * state: the parent decides whether it is selected or disabled and reacts to the press. Screen
 * readers get it as a checkbox with the same label and state.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  label: string;
  isSelected: boolean;
  /**
   * Greys the label and blocks the press. An option that is already selected should stay enabled,
   * or it couldn't be deselected.
   */
  isDisabled: boolean;
  onPress: () => void;
}

export const AnswerOption = ({ label, isSelected, isDisabled, onPress }: Props) => (
  <PlainPressable
    role="checkbox"
    aria-label={label}
    aria-checked={isSelected}
    disabled={isDisabled}
    onPress={onPress}
    style={[styles.row, isSelected && styles.selectedRow]}
  >
    <OKA.Text.Button1 shrink color={isDisabled ? 'Clay' : 'Carbon'}>
      {label}
    </OKA.Text.Button1>
    <View style={[styles.mark, isSelected && styles.selectedMark]}>
      {isSelected && <OKA.Svg xs icon="Checkmark" color="White" />}
    </View>
  </PlainPressable>
);

/**
 * The row has a transparent 2-point border even when unselected, so selecting it changes a colour
 * and not the size. The mark keeps its border for the same reason.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Space.S,
    width: '100%',
    padding: Space.M,
    borderWidth: 2,
    borderColor: Colors.Transparent,
    borderRadius: Radius.M,
  },
  selectedRow: { borderColor: Colors.Carbon },
  mark: {
    width: Space.L,
    height: Space.L,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: Colors.Clay,
    borderRadius: Radius.Round,
  },
  selectedMark: { backgroundColor: Colors.Carbon, borderColor: Colors.Carbon },
});
