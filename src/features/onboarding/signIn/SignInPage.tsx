import type { PropsWithChildren } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Space } from '@/theme/Space';
import { KeyboardSpace } from '@/ui/fields/KeyboardSpace';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { OKA } from '@/ui/OKA';

export function SignInPage({ children }: PropsWithChildren) {
  const insets = useSafeAreaInsets();
  return (
    <OKA.Page>
      <ScrollView
        // The first tap on a button counts even while the keyboard is open.
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ padding: Space.M, paddingTop: insets.top + NAV_TOP_HEIGHT + Space.L }}
      >
        {children}
      </ScrollView>
      <KeyboardSpace />
    </OKA.Page>
  );
}
