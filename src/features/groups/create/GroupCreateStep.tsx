import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { closePage } from '@/base/navigation/navigate';
import { Space } from '@/theme/Space';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { OKA } from '@/ui/OKA';

/** A step of creating a group. The back arrow leaves all of them at once. */
export const GroupCreateStep = ({ children }: PropsWithChildren) => (
  <OKA.Screen>
    <OKA.NavTop noScroll onPress={closePage} />
    <KeyboardPage>
      <OKA.Scroll contentContainerStyle={styles.content}>{children}</OKA.Scroll>
    </KeyboardPage>
  </OKA.Screen>
);

const styles = StyleSheet.create({ content: { gap: Space.L, padding: Space.M, paddingBottom: Space.XL } });
