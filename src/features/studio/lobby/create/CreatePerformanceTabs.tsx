import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { TAG_TO_INSTRUMENT } from '@/data/users/contract/instruments';
import { useMe } from '@/data/users/MeContext';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Space } from '@/theme/Space';
import { TapArea } from '@/ui/controls/TapArea';
import { OKA } from '@/ui/OKA';
import { PerformanceCreateInvitesTab } from './PerformanceCreateInvitesTab';
import { PerformanceCreateReviewTab } from './PerformanceCreateReviewTab';
import { PerformanceCreateSongsTab } from './PerformanceCreateSongsTab';
import { PerformanceStep, type PerformanceTabProps } from './PerformanceStep';
import type { StudioForm } from './useStudioForm';

const STEPS = [
  PerformanceCreateBioTab,
  PerformanceCreateSongsTab,
  PerformanceCreateInvitesTab,
  PerformanceCreateReviewTab,
] as const;

interface Props {
  form: StudioForm;
  onOpenSongSheet: () => void;
  onPressBack: () => void;
}

/** The steps for setting up a performance. Closing them keeps the choices, but not the current step. */
export function CreatePerformanceTabs({ form, onOpenSongSheet, onPressBack }: Props) {
  const { top } = useSafeAreaInsets();
  const [step, setStep] = useState(0);
  const [friendSearch, setFriendSearch] = useState('');
  const [isLeaving, setIsLeaving] = useState(false);
  const goToStep = (next: number) => {
    dismissKeyboard();
    setStep(next);
  };
  const goBack = () => (step > 0 ? goToStep(step - 1) : onPressBack());
  useBackPress(useScreenFocus(), () => {
    goBack();
    return true;
  });
  const Step = STEPS[step] ?? PerformanceCreateBioTab;
  return (
    <>
      <View style={[styles.bar, { paddingTop: top + Space.XS }]}>
        <OKA.Svg icon="X" color="Paper" aria-label="Close" onPress={() => setIsLeaving(true)} />
      </View>
      <Step
        form={form}
        onNext={() => goToStep(step + 1)}
        onBack={goBack}
        onNavToTab={goToStep}
        onOpenSongSheet={onOpenSongSheet}
        friendSearch={friendSearch}
        onSearchFriends={setFriendSearch}
      />
      <OKA.Sheet.Info
        isDark
        modalVisible={isLeaving}
        setModalVisible={setIsLeaving}
        numberOfLines={4}
        title="Close performance set up"
        body="Do you want to exit? Closing now will make you lose your progress."
        buttonTextSecondary="Yes, I want to exit"
        onPressSecondary={onPressBack}
        buttonText="Continue with set up"
        onPress={() => setIsLeaving(false)}
      />
    </>
  );
}

const LONGEST_HEADLINE = 250;

function PerformanceCreateBioTab({ form: { bio, setBio }, onNext }: PerformanceTabProps) {
  const [tag = ''] = useMe().me.studioMedia;
  return (
    <PerformanceStep canGoOn={bio.trim() !== ''} onNext={onNext}>
      <OKA.Scroll height={undefined} contentContainerStyle={styles.content}>
        <TapArea onPress={dismissKeyboard}>
          <OKA.TitleBody.H2
            isDark
            overline="Performance"
            title="What's the headline?"
            body="Set a title or dedication. This will show under your name during your performance."
          />
        </TapArea>
        <OKA.Textfield
          isDark
          numberOfLines={2}
          maxChar={LONGEST_HEADLINE}
          placeholder={[TAG_TO_INSTRUMENT[tag], 'Performance'].filter(Boolean).join(' ')}
          aria-label="Headline"
          value={bio}
          onChangeText={setBio}
        />
      </OKA.Scroll>
    </PerformanceStep>
  );
}

const styles = StyleSheet.create({
  /** Above the page, for the touch area of the icon. */
  bar: { zIndex: 1, alignItems: 'flex-start', paddingHorizontal: Space.M },
  content: { gap: Space.M, padding: Space.M },
});
