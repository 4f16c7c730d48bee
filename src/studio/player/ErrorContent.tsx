/*
 * Fills a page with a centred message and, when the caller passes a handler, a button to go back.
 */
import type { ReactNode } from 'react';
import { OKA } from '@/ui/OKA';

interface Props {
  onPressGoBack?: () => void;
  isDark?: boolean;
  /**
   * The default text stands in only for null or undefined; an empty string leaves the message
   * blank.
   */
  children?: ReactNode;
}

export const ErrorContent = ({ onPressGoBack, isDark = false, children }: Props) => (
  <OKA.Page center padding="L" backgroundColor={isDark ? 'DeepSpace' : 'White'}>
    <OKA.Text.H3 center white={isDark}>
      {children ?? 'An error occurred, please try again later.'}
    </OKA.Text.H3>
    <OKA.Space.L />
    {onPressGoBack && (
      <OKA.Button.Primary isDark={isDark} onPress={onPressGoBack}>
        Back
      </OKA.Button.Primary>
    )}
  </OKA.Page>
);
