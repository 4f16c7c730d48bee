import { type QueryClient, QueryClientContext } from '@tanstack/react-query';
import { type ReactNode, useContext } from 'react';
import { Space } from '@/theme/Space';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKAButton } from '@/ui/OKAButton';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { LayoutFlex } from './LayoutFlex';

interface ReadFailedProps {
  message?: string;
  onRetry: PressHandler;
  isDark?: boolean;
  /** Shown below the button. */
  children?: ReactNode;
}

export function ReadFailed({
  message = "That didn't load. Check your connection.",
  onRetry,
  isDark,
  children,
}: ReadFailedProps) {
  const queryClient = useContext(QueryClientContext);
  const retry: PressHandler = (event) => {
    // Other parts of the page may have failed too, such as a section that isn't shown without data.
    if (queryClient) void readMissing(queryClient);
    return onRetry(event);
  };
  return (
    <LayoutFlex full align>
      <OKAText.H4
        role="heading"
        center
        color={isDark ? 'White' : 'Carbon'}
        style={{ paddingHorizontal: Space.M }}
      >
        {message}
      </OKAText.H4>
      <OKASpacer.L />
      <OKAButton.Primary isSmall isDark={isDark} buttonStyle={{ alignSelf: 'center' }} onPress={retry}>
        Retry
      </OKAButton.Primary>
      {children && (
        <>
          <OKASpacer.L />
          {children}
        </>
      )}
    </LayoutFlex>
  );
}

const readMissing = (queryClient: QueryClient) =>
  queryClient.refetchQueries({
    type: 'active',
    predicate: ({ state }) => state.status === 'error' && state.data === undefined,
  });
