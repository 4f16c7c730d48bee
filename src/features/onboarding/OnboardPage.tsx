import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { ONBOARD_NAV_HEIGHT } from './OnboardNav';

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

/** Centres a step's content, which scrolls if it is too long. */
export const StepCenter = ({ children }: PropsWithChildren) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    style={styles.scroll}
    contentContainerStyle={styles.center}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: Space.M },
  /** As wide as the screen, because it would cut a film at the page's padding. */
  scroll: { marginHorizontal: -Space.M },
  center: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: Space.M, paddingBottom: Space.M },
});
