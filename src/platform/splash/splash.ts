import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

export const holdSplash = () => void preventAutoHideAsync().catch(() => undefined);
export const hideSplash = () => void hideAsync().catch(() => undefined);
