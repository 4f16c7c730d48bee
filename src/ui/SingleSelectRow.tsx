import { StyleSheet } from 'react-native';

import { capitalizeWords } from './capitalize';
import { ImageSvg } from './ImageSvg';
import { LayoutFlex } from './LayoutFlex';
import { OKASpacer } from './OKASpacer';
import { OKAText } from './OKAText';
import { PlainPressable } from './PlainPressable';
import type { SheetActionItem } from './SheetActionItem';
import { Space } from './theme/Space';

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
      <LayoutFlex shrink>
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
    paddingVertical: Space.XS,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
