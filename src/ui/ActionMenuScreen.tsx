/*
 * Shows a sheet with one row for each button and reports the position of the pressed one through
 * `closeDialog`. A press or going back first stores an answer, which hides the sheet, and the
 * dialog itself is closed once the animation has had its time.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { closeDialog } from '@/app/base/navigation/dialogs';
import { useScreenFocus } from '@/app/base/navigation/useScreenFocus';

import { ANIMATION_DURATION_MS, BaseSheet } from './BaseSheet';
import { IconLabel } from './IconLabel';
import { SheetBaseTab } from './SheetBaseTab';
import { Space } from './theme/Space';
import type { ActionMenuContent } from './useActionMenuScreen';

/** The menu's route. The first choice counts. */
export function ActionMenuScreen() {
  // The cast checks nothing at run time, so whoever opens this route must pass `dialogKey` and
  // `buttons`.
  const params = useRoute().params as ActionMenuContent & { dialogKey: string };
  const { dialogKey, buttons, isDark, isDisableSwipe } = params;
  const isInFront = useScreenFocus();
  // An object rather than a bare index, so that going back, which has no index, still differs from
  // no answer yet.
  const [answer, setAnswer] = useState<{ buttonIndex?: number }>();
  // Keeps an earlier answer: after a press on the second row, which stores 1, going back changes
  // nothing.
  const close = (buttonIndex?: number) => setAnswer((first) => first ?? { buttonIndex });
  useEffect(() => {
    if (!answer) return;
    // Closing at once would remove the sheet before it has moved out of view.
    const timer = setTimeout(() => closeDialog(dialogKey, answer.buttonIndex), ANIMATION_DURATION_MS);
    // Stops the pending call if the screen unmounts first.
    return () => clearTimeout(timer);
  }, [answer, dialogKey]);

  // Rows use their text as key, so the texts of one menu must differ.
  return (
    <BaseSheet
      visible={isInFront && !answer}
      onBack={() => close()}
      isDark={isDark}
      isDisableSwipe={isDisableSwipe}
      label="Options"
    >
      <View style={styles.menu}>
        <View style={styles.handle}>
          <SheetBaseTab isDark={isDark} width={60} />
        </View>
        {buttons.map(({ text, icon }, index) => (
          <IconLabel.M
            key={text}
            withMargin
            icon={icon}
            label={text}
            isDark={isDark}
            onPress={() => close(index)}
          />
        ))}
      </View>
    </BaseSheet>
  );
}

const styles = StyleSheet.create({
  menu: { paddingHorizontal: Space.L },
  handle: { height: 38, paddingTop: Space.S },
});
