/*
 * Lets the user pick a weekly goal with a minus and a plus button around the number of days. The
 * count is local until the main button sends it through useStepAnswer, whose isStoring flag then
 * blocks a second press. The picture shows the instrument already stored for the user.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMe } from '@/data/users/MeContext';
import { OnboardPage, StepCenter } from '@/features/onboarding/OnboardPage';
import { formatPluralString } from '@/format/numbers';
import { IMG_ICON } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { useStepAnswer } from './useStepAnswer';

/**
 * Upper end of the range; the lower end is 1, where the minus button is disabled.
 */
const MOST_DAYS = 7;

export function OnboardGoal() {
  // An empty studioMedia falls back to 'music', the same tag that the instrument step stores when
  // nothing is chosen.
  const instrument = useMe().me.studioMedia[0] ?? 'music';
  // Starts at 3 and moves by one, so comparing with exactly 1 and 7 is enough to stop at the ends.
  // Each press computes from the rendered count: two quick presses at 2 both give 1, not 0.
  const [count, setCount] = useState(3);
  const { onAnswer, isStoring } = useStepAnswer();
  // The count is a live region, so screen readers announce the new number after a press on either
  // button. Its heading role is removed, because it is a value and not a title.
  return (
    <OnboardPage
      footer={
        <OKA.ButtonSticky
          isBelow
          buttonText={isStoring ? 'Saving…' : 'Set goal'}
          isInactive={isStoring}
          onPress={() => onAnswer({ goalCount: count })}
        />
      }
    >
      <StepCenter>
        <OKA.Text.H1 center>What's your weekly practice goal?</OKA.Text.H1>
        <OKA.Space.XL />
        <OKA.Image
          circle
          cover
          asset={{ uri: IMG_ICON.instrument(instrument) }}
          width={Width.ImageXXL}
          height={Width.ImageXXL}
          containerStyle={styles.picture}
        />
        <OKA.Space.XL />
        <View style={styles.stepper}>
          <StepperButton
            icon="Minus"
            label="Fewer days"
            isDisabled={count === 1}
            onPress={() => setCount(count - 1)}
          />
          <View aria-live="polite" style={styles.count}>
            <OKA.Text.H2 role="none" center>
              {formatPluralString(count, 'day')}
            </OKA.Text.H2>
            <OKA.Text.Desc1 center color="Pebble">
              a week
            </OKA.Text.Desc1>
          </View>
          <StepperButton
            icon="Plus"
            label="More days"
            isDisabled={count === MOST_DAYS}
            onPress={() => setCount(count + 1)}
          />
        </View>
      </StepCenter>
    </OnboardPage>
  );
}

interface StepperButtonProps {
  icon: 'Minus' | 'Plus';
  /**
   * Read by screen readers, since the button shows just an icon.
   */
  label: string;
  isDisabled: boolean;
  onPress: () => void;
}

/**
 * Being disabled isn't visible by itself here, so the opacity drops to 0.2 as well.
 */
const StepperButton = ({ icon, label, isDisabled, onPress }: StepperButtonProps) => (
  <OKA.Svg
    circle
    icon={icon}
    color="Carbon"
    backgroundColor="White"
    aria-label={label}
    disabled={isDisabled}
    onPress={onPress}
    style={{ borderWidth: 1, opacity: isDisabled ? 0.2 : 1 }}
  />
);

const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  stepper: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: Space.L },
  /** Keeps the buttons in place while the text changes. */
  count: { minWidth: 110 },
});
