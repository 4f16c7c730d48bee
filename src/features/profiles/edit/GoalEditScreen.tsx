import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { closePage, goTo } from '@/base/navigation/navigate';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { toInstrument } from '@/data/users/contract/instruments';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { formatPluralString } from '@/format/numbers';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { GoalImage } from '@/ui/pictures/GoalImage';

const FIRST_GOAL = 5;
const MOST_DAYS = 7;

export function GoalEditScreen() {
  const stored = useMe().me.goalCount;
  const [goal, setGoal] = useState(stored === -1 ? FIRST_GOAL : stored);
  const { onUpdateBasic } = useUserUpdate();
  const { onShowError, onShowToast } = useToasts();

  const save = async () => {
    closePage();
    if ((await onUpdateBasic(goal, 'goalCount')) === 'written') onShowToast('Goal updated');
    else onShowError('Unable to update your goal');
  };
  const leave = () => (goal === 0 && stored !== 0 ? save() : closePage());
  useBackPress(useScreenFocus(), () => {
    void leave();
    return true;
  });

  return (
    <OKA.Screen>
      <OKA.NavTop
        noScroll
        iconLeft="X"
        onPress={leave}
        label={goal > 0 ? 'Remove goal' : undefined}
        onPressLabel={() => setGoal(0)}
      />
      <OKA.Scroll contentContainerStyle={styles.content}>
        <InstrumentSelect goalCount={goal} weekCount={0} />
        {goal === 0 ? (
          <View style={styles.texts}>
            <OKA.Text.H2 center>Just jamming</OKA.Text.H2>
            <OKA.Text.Body1 center color="Pebble">
              Come back when you’re ready to set a weekly practice goal.
            </OKA.Text.Body1>
            <OKA.Button.Secondary isSmall buttonStyle={styles.button} onPress={() => setGoal(1)}>
              Set a goal
            </OKA.Button.Secondary>
          </View>
        ) : (
          <View style={styles.counter}>
            <Step icon="Minus" label="One day less" isOff={goal === 1} onPress={() => setGoal(goal - 1)} />
            <View aria-live="polite" style={styles.texts}>
              <OKA.Text.H1 role="none" center>
                {formatPluralString(goal, 'day')}
              </OKA.Text.H1>
              <OKA.Text.Body2 role="heading" center color="Pebble">
                Weekly practice goal
              </OKA.Text.Body2>
            </View>
            <Step
              icon="Plus"
              label="One day more"
              isOff={goal === MOST_DAYS}
              onPress={() => setGoal(goal + 1)}
            />
          </View>
        )}
      </OKA.Scroll>
      <OKA.ButtonSticky isBelow buttonText="Save" isInactive={goal === 0} onPress={save} />
    </OKA.Screen>
  );
}

function InstrumentSelect({ goalCount, weekCount }: { goalCount: number; weekCount: number }) {
  const { studioMedia } = useMe().me;
  return (
    <PlainPressable
      aria-label="Change instrument"
      onPress={() => goTo('PersonalizeInstrument', { isDark: false })}
    >
      <GoalImage goalCount={goalCount} weekCount={weekCount} tag={toInstrument(studioMedia[0])} />
    </PlainPressable>
  );
}

interface StepProps {
  icon: 'Minus' | 'Plus';
  label: string;
  isOff: boolean;
  onPress: () => void;
}

const Step = ({ icon, label, isOff, onPress }: StepProps) => (
  <OKA.Svg
    circle
    icon={icon}
    aria-label={label}
    disabled={isOff}
    onPress={onPress}
    style={isOff && styles.dim}
  />
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: Space.XL, padding: Space.M },
  texts: { flexShrink: 1, alignItems: 'center', gap: Space.XS },
  button: { alignSelf: 'center', marginTop: Space.S },
  counter: { flexDirection: 'row', alignItems: 'center', gap: Space.L },
  dim: { opacity: 0.2 },
});
