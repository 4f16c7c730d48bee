import { Platform } from 'react-native';
import { goBack } from '@/app/base/navigation/navigate';
import { useBackPress } from '@/platform/backButton/useBackPress';

/** A phone's stack hears the back button by itself; in a browser Back would leave the app. */
export const useBrowserBack = (): void => useBackPress(Platform.OS === 'web', goBack);
