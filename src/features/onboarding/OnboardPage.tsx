import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { ONBOARD_NAV_HEIGHT } from './ONBOARD_NAV_HEIGHT';

interface Props {
  /** Stays visible below the content, however large the texts are. */
  footer?: ReactNode;
}

/** Keeps its content clear of `OnboardNav`, which covers the top of the page. */
export function OnboardPage({ footer, children }: PropsWithChildren<Props>) {
  const insets = useSafeAreaInsets();
  return (
    <OKA.Page style={{ paddingTop: insets.top + ONBOARD_NAV_HEIGHT }}>
      <View style={styles.content}>{children}</View>
      {footer}
    </OKA.Page>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: Space.M },
});
