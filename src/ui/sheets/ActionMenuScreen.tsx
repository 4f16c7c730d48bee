import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { RootParams } from '@/base/navigation/RootParams';
import { Space } from '@/theme/Space';
import { IconLabel } from '@/ui/texts/IconLabel';
import { BaseSheet } from './BaseSheet';
import { useDialogScreen } from './dialogHooks';
import { SheetBaseTab } from './SheetBaseTab';

export function ActionMenuScreen() {
  const { dialogKey, buttons, isDark, isDisableSwipe } =
    useRoute<RouteProp<RootParams, 'ActionMenu'>>().params;
  const { isVisible, close } = useDialogScreen(dialogKey);

  return (
    <BaseSheet
      visible={isVisible}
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
