import { type DrawerNavigationProp, useDrawerStatus } from '@react-navigation/drawer';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { DrawerParams } from '@/base/navigation/RootParams';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { useAppState } from '@/common/useAppState';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { CoverableView } from '@/platform/cover/CoverableView';
import { OKA } from '@/ui/OKA';
import { EmailFormSheet } from './EmailFormSheet';
import { LoadingScreen } from './LoadingScreen';
import { StudiosReturnSheet } from './StudiosReturnSheet';
import { TabsNavigation } from './TabsNavigation';
import { useAudioMode } from './useAudioMode';
import { useKeyboard } from './useKeyboard';

/** An open drawer closes by a swipe or the back button, but only the menu button opens it. */
function useDrawerClosing(isOpen: boolean) {
  const navigation = useNavigation<DrawerNavigationProp<DrawerParams>>();
  useEffect(() => navigation.setOptions({ swipeEnabled: isOpen }), [navigation, isOpen]);
  useBackPress(useScreenFocus() && isOpen, () => {
    navigation.closeDrawer();
    return true;
  });
}

export function LoggedInTabs() {
  const isDrawerOpen = useDrawerStatus() === 'open';
  const { isAppActive } = useAppState();
  useAudioMode();
  useKeyboard();
  useDrawerClosing(isDrawerOpen);
  return (
    <CoverableView isCovered={isDrawerOpen} style={styles.full}>
      <OKA.Page>
        <LoadingScreen visible={!isAppActive} />
        <TabsNavigation />
        <StudiosReturnSheet />
        <EmailFormSheet />
      </OKA.Page>
    </CoverableView>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
