import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import type { ColorName } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { OKA } from '@/ui/OKA';

type SettingsPageProps = PropsWithChildren<{ title: string; backgroundColor?: ColorName }>;

export const SettingsPage = ({ title, backgroundColor = 'White', children }: SettingsPageProps) => (
  <OKA.Screen backgroundColor={backgroundColor}>
    <OKA.NavTop withHeader noScroll title={title} backgroundColor={backgroundColor} />
    <KeyboardPage>
      <OKA.Scroll contentContainerStyle={styles.content}>{children}</OKA.Scroll>
    </KeyboardPage>
  </OKA.Screen>
);

const styles = StyleSheet.create({
  content: { gap: Space.M, padding: Space.M, paddingBottom: Space.XL },
});
