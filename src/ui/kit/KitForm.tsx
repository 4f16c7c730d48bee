/*
 * Lays out twelve inputs in a scroll view with a save button below it, inside `KeyboardPage`. The
 * button sits outside the scroll view, so it doesn't scroll away with the fields. No values are
 * collected, and saving does nothing.
 */
import { StyleSheet, View } from 'react-native';

import { noop } from '@/base/noop';
import { Space } from '@/theme/Space';
import { InputLine } from '@/ui/fields/InputLine';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { LayoutScroll } from '@/ui/layout/LayoutScroll';
import { OKAButton } from '../OKAButton';
import type { KitSectionProps } from './Sample';

/**
 * Gives 'Field 1' to 'Field 12'. They double as React keys, so they have to stay unique.
 */
const labels = Array.from({ length: 12 }, (_, index) => `Field ${index + 1}`);

/** A form longer than the screen: the focused field and the button have to stay above the keyboard. */
export const KitForm = ({ isDark }: KitSectionProps) => (
  <KeyboardPage>
    <LayoutScroll contentContainerStyle={styles.fields}>
      {labels.map((label) => (
        <InputLine key={label} label={label} isDark={isDark} />
      ))}
    </LayoutScroll>
    <View style={styles.foot}>
      <OKAButton.Primary isDark={isDark} onPress={noop}>
        Save
      </OKAButton.Primary>
    </View>
  </KeyboardPage>
);

const styles = StyleSheet.create({
  fields: { gap: Space.M, paddingHorizontal: Space.M },
  foot: { padding: Space.M },
});
