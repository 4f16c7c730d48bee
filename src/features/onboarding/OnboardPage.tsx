import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { ONBOARD_NAV_HEIGHT } from './ONBOARD_NAV_HEIGHT';

interface Props {
  /** The step's button. It keeps its place below the content, however large the texts are. */
  footer?: ReactNode;
}

/** The white page of a step; its content starts beneath the bar with the progress line. */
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
