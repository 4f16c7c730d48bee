import { type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { useDebounced } from '@/common/useDebounced';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { KeepFocus } from '@/platform/keyboard/KeepFocus';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { fontFamilies } from '@/theme/fontFamilies';
import { noOutline } from '@/theme/noOutline';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { extendField } from '@/ui/fields/fieldSizes';
import { OKA } from '@/ui/OKA';
import { useInstantSearch } from './InstantSearch';

const REFINE_MS = 500;

interface Props extends Omit<TextInputProps, 'onBlur' | 'onChangeText' | 'onFocus' | 'style' | 'value'> {
  ref?: Ref<TextInput>;
  onSearchBoxFocused?: (isFocused: boolean) => void;
  searchBoxFocused?: boolean;
}

/** The search is debounced while the user types. */
export function InstantSearchBox({
  placeholder = 'Search',
  autoFocus = true,
  onSearchBoxFocused,
  searchBoxFocused = false,
  ...field
}: Props) {
  const { refine } = useInstantSearch();
  const [text, setText] = useState('');
  const refineLater = useDebounced(refine, REFINE_MS);
  const canClear = searchBoxFocused || text !== '';

  const change = (next: string) => {
    setText(next);
    refineLater.call(next.trim());
  };
  /** The previous hits stay until the next search. */
  const clear = () => {
    setText('');
    refineLater.cancel();
    dismissKeyboard();
  };
  return (
    <View style={[styles.box, { borderColor: Colors[searchBoxFocused ? 'Carbon' : 'Paper'] }]}>
      <OKA.Svg icon="Search_S" small color="Gravity" />
      <TextInput
        role="searchbox"
        aria-label={placeholder}
        placeholderTextColor={Colors.Stone}
        selectionColor={Colors.Ocean}
        {...field}
        autoFocus={autoFocus}
        placeholder={placeholder}
        value={text}
        onChangeText={change}
        onFocus={() => onSearchBoxFocused?.(true)}
        onBlur={() => onSearchBoxFocused?.(false)}
        style={styles.field}
      />
      {/* Where the search ends with the focus, the button would move away from under the press. */}
      <KeepFocus style={styles.clear}>
        <OKA.Svg
          icon="XWithCircleFilled_S"
          aria-label="Clear"
          aria-hidden={!canClear}
          disabled={!canClear}
          small
          color={canClear ? 'Gravity' : 'Paper'}
          onPress={clear}
        />
      </KeepFocus>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.S,
    padding: Space.S,
    borderWidth: 1,
    borderRadius: Radius.Default,
    backgroundColor: Colors.Paper,
  },
  field: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    ...extendField(24),
    color: Colors.Carbon,
    fontFamily: fontFamilies.body,
    fontSize: Font.Body1.Size,
    lineHeight: 20,
    ...noOutline,
  },
  /** Prevents the icon from making the field taller than its text. */
  clear: { marginVertical: -Space.XS },
});
