/*
 * Asks for the main instrument and stores the answer, which also settles whether the user counts
 * as a listener. One button covers both outcomes: its text and style follow the selection, so
 * going on without a tile is a valid answer.
 */
import { useCallback, useState } from 'react';
import { type Instrument, TAG_TO_INSTRUMENT } from '@/data/users/contract/instruments';
import { OnboardPage } from '@/features/onboarding/OnboardPage';
import { SelectInstrumentGrid } from '@/ui/fields/SelectInstrumentGrid';
import { OKA } from '@/ui/OKA';
import { StepScroll } from './StepScroll';
import { useStepAnswer } from './useStepAnswer';

export function OnboardInstrument() {
  const [chosen, setChosen] = useState<Instrument>();
  const { onAnswer, isStoring } = useStepAnswer();
  // Pressing the selected tile again clears it. The updater form reads the latest choice, so the
  // callback needs no dependencies and stays the same function between renders.
  const onPressTile = useCallback(
    (tag: Instrument) => setChosen((before) => (before === tag ? undefined : tag)),
    [],
  );
  const onSubmit = () => {
    const tag = chosen ?? 'music';
    // Without a choice this stores isListener as true with the 'music' tag and its instrument.
    // With a tile it stores false and that tile's tag, as a list of one.
    return onAnswer({ isListener: !chosen, instrument: TAG_TO_INSTRUMENT[tag], studioMedia: [tag] });
  };
  return (
    <OnboardPage
      footer={
        <OKA.ButtonSticky
          isBelow
          buttonText={isStoring ? 'Saving…' : chosen ? 'Next' : "I don't play an instrument"}
          isSecondary={!chosen}
          isInactive={isStoring}
          onPress={onSubmit}
        />
      }
    >
      <StepScroll>
        <OKA.Text.H1 center>What is your main instrument?</OKA.Text.H1>
        <OKA.Space.L />
        <SelectInstrumentGrid selected={chosen} onPress={onPressTile} />
      </StepScroll>
    </OnboardPage>
  );
}
