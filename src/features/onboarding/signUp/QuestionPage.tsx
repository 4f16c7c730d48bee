/*
 * Lays out one sign-up question as a title, the caller's field and a submit button in a scrolling
 * page. The caller owns the value and its checks. Taps on the button are handled while the
 * keyboard is open, so submitting doesn't need a first tap to close it.
 */
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { OnboardPage } from '@/features/onboarding/OnboardPage';
import { Textstack } from '@/features/onboarding/Textstack';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { OKA } from '@/ui/OKA';

interface Props {
  question: string;
  children: ReactNode;
  buttonText?: string;
  isInactive: boolean;
  /**
   * The result is ignored, so a handler may return early, return a value or start async work.
   */
  onSubmit: () => unknown;
}

/** Keeps the question, its field and the button reachable above the keyboard. */
export const QuestionPage = ({ question, children, buttonText = 'Next', isInactive, onSubmit }: Props) => (
  <OnboardPage>
    <KeyboardPage>
      <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
        <OKA.Space.L />
        <Textstack title={question} />
        {children}
        <OKA.Space.L />
        <OKA.Button.Primary isInactive={isInactive} onPress={onSubmit}>
          {buttonText}
        </OKA.Button.Primary>
        <OKA.Space.L />
      </ScrollView>
    </KeyboardPage>
  </OnboardPage>
);
