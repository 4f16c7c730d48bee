import { StyleSheet } from 'react-native';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import type { SheetActionItem } from '@/ui/sheets/SheetAction';
import { capitalizeWords } from '@/ui/texts/capitalize';
import { PlainPressable } from './PlainPressable';

interface SingleSelectRowProps {
  item: SheetActionItem;
  isSelected: boolean;
  isDark?: boolean;
  onPress: () => void;
}

export function SingleSelectRow({ item, isSelected, isDark, onPress }: SingleSelectRowProps) {
  const label = capitalizeWords(item.label);
  return (
    <PlainPressable
      role="radio"
      aria-checked={isSelected}
      aria-label={label}
      onPress={onPress}
      style={styles.row}
    >
      <LayoutFlex shrink center>
        <OKAText.Body1 noLineHeight white={isDark}>
          {label}
        </OKAText.Body1>
        {item.body ? (
          <>
            <OKASpacer.XXS />
            <OKAText.Body2 color="Pebble">{item.body}</OKAText.Body2>
          </>
        ) : null}
      </LayoutFlex>
      <ImageSvg icon="Checkmark" small color={isSelected ? (isDark ? 'Paper' : 'Carbon') : 'Transparent'} />
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    minHeight: FINGER,
    paddingVertical: Space.XS,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
