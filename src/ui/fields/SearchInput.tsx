import { type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

import { DIM_WIDTH } from '@/base/screen';
import { KeepFocus } from '@/platform/keyboard/KeepFocus';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { fontFamilies } from '@/theme/fontFamilies';
import { noOutline } from '@/theme/noOutline';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { OKAText } from '@/ui/OKAText';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import { extendField } from './fieldSizes';

interface SearchInputProps extends Omit<TextInputProps, 'style' | 'keyboardAppearance'> {
  ref?: Ref<TextInput>;
  isDark?: boolean;
  /** Called for a tap on "Done"; the field keeps the focus. */
  onPressDone?: () => void;
  hideLabelButton?: boolean;
}

export function SearchInput({
  value,
  onChangeText,
  placeholder = 'Search',
  isDark,
  onFocus,
  onBlur,
  onPressDone,
  hideLabelButton,
  ...field
}: SearchInputProps) {
  const [isFocused, setFocused] = useState(false);
  const borderColor = isFocused
    ? Colors[isDark ? 'Gravity' : 'Carbon']
    : isDark
      ? `${Colors.Paper}00`
      : Colors.Paper;

  return (
    <View style={styles.row}>
      <View
        style={[
          styles.box,
          {
            paddingVertical: Space[value ? 'XS' : 'S'],
            borderColor,
            backgroundColor: Colors[isDark ? 'CosmicHaze' : 'Paper'],
          },
        ]}
      >
        <ImageSvg icon="Search_S" small color={isDark ? 'Pebble' : 'Gravity'} />
        <TextInput
          role="searchbox"
          aria-label={placeholder}
          placeholderTextColor={Colors[isDark ? 'Gravity' : 'Stone']}
          {...field}
          value={value}
          onChangeText={onChangeText}
          placeholder={placeholder}
          selectionColor={Colors.Ocean}
          keyboardAppearance={isDark ? 'dark' : 'light'}
          onFocus={(event) => {
            onFocus?.(event);
            setFocused(true);
          }}
          onBlur={(event) => {
            onBlur?.(event);
            setFocused(false);
          }}
          style={[styles.field, { color: Colors[isDark ? 'White' : 'Carbon'] }]}
        />
        {value ? (
          <KeepFocus style={styles.clear}>
            <ImageSvg
              icon="XWithCircleFilled_S"
              aria-label="Clear"
              small
              color="Pebble"
              onPress={() => onChangeText?.('')}
            />
          </KeepFocus>
        ) : null}
      </View>
      {isFocused && !hideLabelButton && (
        <KeepFocus>
          {/* The Tab key skips the button, which disappears when the field loses the focus. */}
          <OKAText.Button3 tabIndex={-1} color={isDark ? 'White' : undefined} onPress={onPressDone}>
            Done
          </OKAText.Button3>
        </KeepFocus>
      )}
    </View>
  );
}

const SMALL_ICON = 24;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.S, width: DIM_WIDTH - 2 * Space.M },
  box: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.S,
    paddingHorizontal: Space.S,
    borderWidth: 1,
    borderRadius: Radius.Default,
    /** The same height with and without text. */
    minHeight: SMALL_ICON + 2 * Space.S + 2,
  },
  /** Keeps the icon from making the field taller than its text. */
  clear: { marginVertical: -Space.XS },
  field: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    ...extendField(SMALL_ICON),
    fontFamily: fontFamilies.body,
    fontSize: Font.Body1.Size,
    lineHeight: 20,
    ...noOutline,
  },
});
