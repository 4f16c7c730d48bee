/*
 * Offers a list of options to tick and submits the chosen ones. It keeps the selection itself,
 * while the caller provides the options and the limit, and says when the button is inactive. The
 * footer stays hidden until something is chosen, so an empty selection can't be submitted.
 */
import { useState } from 'react';
import { OnboardPage } from '@/features/onboarding/OnboardPage';
import { OKA } from '@/ui/OKA';
import { AnswerOption } from './AnswerOption';
import type { FormOption } from './focusOptions';
import { StepScroll } from './StepScroll';

interface Props {
  header: string;
  subheader: string;
  /**
   * Selection compares options by reference, so the caller must pass the same objects on each
   * render. Recreated objects would make the ticks disappear.
   */
  options: readonly FormOption[];
  buttonText: string;
  /** Receives the chosen options in their listed order. */
  onSubmit: (chosen: FormOption[]) => unknown;
  isInactive: boolean;
  /**
   * Without it, the limit equals the number of options and never disables one.
   */
  optionLimit?: number;
}

export function OnboardForm({
  header,
  subheader,
  options,
  buttonText,
  onSubmit,
  isInactive,
  optionLimit = options.length,
}: Props) {
  const [chosen, setChosen] = useState<readonly FormOption[]>([]);
  // Builds on the latest state, so quick taps don't overwrite each other. The limit isn't checked
  // here; it holds because options beyond it are disabled.
  const toggle = (option: FormOption) =>
    setChosen((before) =>
      before.includes(option) ? before.filter((other) => other !== option) : [...before, option],
    );
  // Filtering the options restores their listed order: tapping the third and then the first still
  // submits the first before the third.
  return (
    <OnboardPage
      footer={
        chosen.length > 0 && (
          <OKA.ButtonSticky
            isBelow
            buttonText={buttonText}
            isInactive={isInactive}
            onPress={() => onSubmit(options.filter((option) => chosen.includes(option)))}
          />
        )
      }
    >
      <StepScroll>
        <OKA.Text.H1 center>{header}</OKA.Text.H1>
        <OKA.Space.S />
        <OKA.Text.Body2 center color="Pebble">
          {subheader}
        </OKA.Text.Body2>
        <OKA.Space.L />
        <OKA.Flex gap="XS">
          {options.map((option) => {
            // At the limit only unselected options are disabled. With a limit of 3 and three
            // ticks, the user can untick one and then choose another.
            const isSelected = chosen.includes(option);
            return (
              <AnswerOption
                key={option.id}
                label={option.label}
                isSelected={isSelected}
                isDisabled={!isSelected && chosen.length >= optionLimit}
                onPress={() => toggle(option)}
              />
            );
          })}
        </OKA.Flex>
      </StepScroll>
    </OnboardPage>
  );
}
