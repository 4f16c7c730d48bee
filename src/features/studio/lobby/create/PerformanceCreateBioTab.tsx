import { StyleSheet } from 'react-native';
import { TAG_TO_INSTRUMENT } from '@/data/users/contract/instruments';
import { useMe } from '@/data/users/MeContext';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Space } from '@/theme/Space';
import { TapArea } from '@/ui/controls/TapArea';
import { OKA } from '@/ui/OKA';
import { PerformanceStep, type PerformanceStepProps } from './PerformanceStep';

const LONGEST_HEADLINE = 250;

export function PerformanceCreateBioTab({ form: { bio, setBio }, onNext }: PerformanceStepProps) {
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

const styles = StyleSheet.create({ content: { gap: Space.M, padding: Space.M } });
