import type { ReactNode } from 'react';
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

export const ReadFailed = ({
  message = "That didn't load. Check your connection.",
  onRetry,
  isDark,
  children,
}: ReadFailedProps) => (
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
    <OKAButton.Primary isSmall isDark={isDark} buttonStyle={{ alignSelf: 'center' }} onPress={onRetry}>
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
