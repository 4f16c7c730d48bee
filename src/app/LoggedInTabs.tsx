import { type DrawerNavigationProp, useDrawerStatus } from '@react-navigation/drawer';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { DrawerParams } from '@/base/navigation/RootParams';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { noop } from '@/base/noop';
import { useAppState } from '@/common/useAppState';
import { useAuthStore } from '@/data/users/useAuthStore';
import { prepareAudio } from '@/platform/audio/prepareAudio';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { CoverableView } from '@/platform/cover/CoverableView';
import { watchKeyboard } from '@/platform/keyboard/watchKeyboard';
import { OKA } from '@/ui/OKA';
import { EmailFormSheet } from './EmailFormSheet';
import { LoadingScreen } from './LoadingScreen';
import { StudiosReturnSheet } from './StudiosReturnSheet';
import { TabsNavigation } from './TabsNavigation';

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

/** If this fails, the platform's default audio mode stays in use. */
function useAudioMode(): void {
  useEffect(() => {
    prepareAudio().catch(noop);
  }, []);
}

function useKeyboard(): void {
  useEffect(
    () =>
      watchKeyboard((height) => {
        if (height > 0) useAuthStore.getState().initKeyboardHeight(height);
      }),
    [],
  );
}

/** An open drawer closes by a swipe or the back button, but only the menu button opens it. */
function useDrawerClosing(isOpen: boolean) {
  const navigation = useNavigation<DrawerNavigationProp<DrawerParams>>();
  useEffect(() => navigation.setOptions({ swipeEnabled: isOpen }), [navigation, isOpen]);
  useBackPress(useScreenFocus() && isOpen, () => {
    navigation.closeDrawer();
    return true;
  });
}

const styles = StyleSheet.create({ full: { flex: 1 } });
