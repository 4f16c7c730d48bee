import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OKA } from '@/ui/OKA';
import type { ColorName } from '@/ui/theme/Colors';
import { Space } from '@/ui/theme/Space';

type SettingsPageProps = PropsWithChildren<{ title: string; backgroundColor?: ColorName }>;

/** A page of settings below its large title. */
export function SettingsPage({ title, backgroundColor = 'White', children }: SettingsPageProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <OKA.Screen backgroundColor={backgroundColor}>
      <OKA.NavTop withHeader noScroll title={title} backgroundColor={backgroundColor} />
      <OKA.Scroll contentContainerStyle={[styles.content, { paddingBottom: bottom + Space.XL }]}>
        {children}
      </OKA.Scroll>
    </OKA.Screen>
  );
}

const styles = StyleSheet.create({ content: { gap: Space.M, padding: Space.M } });
