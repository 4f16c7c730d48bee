import { Figtree_400Regular } from '@expo-google-fonts/figtree/400Regular';
import { Figtree_700Bold } from '@expo-google-fonts/figtree/700Bold';
import { Outfit_700Bold } from '@expo-google-fonts/outfit/700Bold';
import { useFonts as useExpoFonts } from 'expo-font';
import { useEffect } from 'react';
import { addEmojiFonts } from './addEmojiFonts';
import { fontFamilies } from './fontFamilies';

/** True once text can be drawn: with our fonts, or with the system's when ours fail to load. */
export function useFonts(): boolean {
  const [isLoaded, error] = useExpoFonts({
    [fontFamilies.title]: Outfit_700Bold,
    [fontFamilies.body]: Figtree_400Regular,
    [fontFamilies.bodyBold]: Figtree_700Bold,
  });
  const isReady = isLoaded || error !== null;
  useEffect(() => {
    if (isReady) void addEmojiFonts();
  }, [isReady]);
  return isReady;
}
