/*
 * Fills OnboardForm with the focus options and a limit of three, then stores the ids of the chosen
 * ones through useStepAnswer.
 */
import { focusOptions } from './focusOptions';
import { OnboardForm } from './OnboardForm';
import { useStepAnswer } from './useStepAnswer';

export function OnboardFormScreen() {
  const { onAnswer, isStoring } = useStepAnswer();
  return (
    <OnboardForm
      header="What do you want most from Virel?"
      subheader="Select up to 3."
      options={focusOptions}
      optionLimit={3}
      buttonText={isStoring ? 'Saving…' : 'Continue'}
      isInactive={isStoring}
      onSubmit={(chosen) => onAnswer({ focusOptions: chosen.map(({ id }) => id) })}
    />
  );
}
