import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  'aria-label': string;
  iconUri?: string;
  isDark: boolean;
  isTransparent?: boolean;
  onPress: () => void;
  children?: ReactNode;
}

export function StudioGiftButton({ iconUri, isDark, isTransparent, children, ...control }: Props) {
  const tone = Colors[isDark ? 'Galactic' : 'CosmicHaze'];
  return (
    <PlainPressable
      {...control}
      style={[styles.pill, { borderColor: tone, backgroundColor: isTransparent ? Colors.Transparent : tone }]}
    >
      {iconUri && <OKA.Image asset={{ uri: iconUri }} width={Space.LL} height={Space.LL} />}
      {children}
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  pill: { padding: Space.XXS, borderWidth: 2, borderRadius: Radius.Round },
});
