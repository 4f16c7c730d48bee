import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { useGoldenHourQuery } from '@/data/news/goldenHour';
import { GoldenHourInfoSheet } from '@/features/studio/lobby/public/GoldenHourInfoSheet';
import { IMG_SCHEDULED_EVENTS } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

export function GoldenHourInfoBanner() {
  const isOn = useFeatureFlagEnabled(FeatureFlagKey.GoldenHour);
  const { isGoldenHour } = useGoldenHourQuery({ refetchOnMount: 'always', refetchOnWindowFocus: 'always' });
  const [isOpen, setIsOpen] = useState(false);
  if (!isOn || !isGoldenHour) return null;
  const toggle = () => setIsOpen((wasOpen) => !wasOpen);
  return (
    <>
      <OKA.Box
        row
        full
        padding="S"
        borderRadius="M"
        borderColor="Ocean"
        backgroundColor="White"
        accessibilityHint="Tap to learn more"
        onPress={toggle}
        style={styles.banner}
      >
        <OKA.Image
          asset={{ uri: IMG_SCHEDULED_EVENTS.GoldenHourIcon }}
          width={Width.ImageXXS}
          height={Width.ImageXXS}
        />
        <View style={styles.texts}>
          <OKA.Text.H6>Enjoy Golden Hour</OKA.Text.H6>
          <OKA.Text.Desc2>Join or play in studios to earn more rewards!</OKA.Text.Desc2>
        </View>
      </OKA.Box>
      <GoldenHourInfoSheet modalVisible={isOpen} setModalVisible={setIsOpen} onPress={toggle} />
    </>
  );
}

const styles = StyleSheet.create({
  banner: { gap: Space.S, justifyContent: 'flex-start', alignItems: 'center' },
  texts: { flexShrink: 1 },
});
