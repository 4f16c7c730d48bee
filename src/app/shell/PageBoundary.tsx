/*
 * Replaces a page that throws while rendering with a message and a single button. The boundary
 * hands its retry callback to FailedPage, which chooses between that and going back.
 */
import { NavigationContext } from '@react-navigation/native';
import { type PropsWithChildren, type ReactElement, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { goBack } from '@/app/base/navigation/navigate';
import { ErrorBoundary } from '@/ui/layout/ErrorBoundary';
import { OKA } from '@/ui/OKA';
import { Space } from '@/ui/theme/Space';

/** A page that fails stays alone: everything around it goes on. */
export const PageBoundary = ({ children }: PropsWithChildren) => (
  <ErrorBoundary fallback={(retry) => <FailedPage onRetry={retry} />}>{children}</ErrorBoundary>
);

/** For a navigator, which then holds each of its screens in a boundary. */
export const inPageBoundary = ({ children }: { children: ReactElement }) => (
  <PageBoundary>{children}</PageBoundary>
);

function FailedPage({ onRetry }: { onRetry: () => void }) {
  // Read from the context directly, because useNavigation throws outside a navigator while this
  // yields undefined.
  const navigation = useContext(NavigationContext);
  // True without a navigation object, in a navigator that is not a stack, such as the tabs, and
  // where nothing lies beneath. The second page of a stack gets false, and so Back.
  const isFirst = navigation?.getState().type !== 'stack' || !navigation.canGoBack();
  return (
    <View style={styles.page} role="alert">
      <OKA.Text.H3 center>This page could not be opened</OKA.Text.H3>
      <OKA.Space.XL />
      <OKA.Button.Primary onPress={isFirst ? onRetry : goBack}>
        {isFirst ? 'Retry' : 'Back'}
      </OKA.Button.Primary>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: Space.L,
    backgroundColor: 'white',
  },
});
