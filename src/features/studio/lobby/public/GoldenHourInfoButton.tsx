import { useState } from 'react';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { useGoldenHourQuery } from '@/data/news/goldenHour';
import type { ColorName } from '@/theme/Colors';
import { OKA } from '@/ui/OKA';
import { GoldenHourInfoSheet, type GoldenHourInfoSheetProps } from './GoldenHourInfoSheet';

interface Props extends Pick<GoldenHourInfoSheetProps, 'isDark' | 'title' | 'body' | 'buttonText'> {
  /** Overrides whether a golden hour is running. */
  isVisible?: boolean;
  color?: ColorName;
}

export function GoldenHourInfoButton({ isVisible, color = 'Paper', ...sheet }: Props) {
  const isOn = useFeatureFlagEnabled(FeatureFlagKey.GoldenHour);
  const { isGoldenHour } = useGoldenHourQuery();
  const [isOpen, setIsOpen] = useState(false);
  if (!isOn || !(isVisible ?? isGoldenHour)) return null;
  const toggle = () => setIsOpen((wasOpen) => !wasOpen);
  return (
    <>
      <OKA.Svg icon="GoldenHour_S" small color={color} aria-label="Golden Hour info" onPress={toggle} />
      <GoldenHourInfoSheet {...sheet} modalVisible={isOpen} setModalVisible={setIsOpen} onPress={toggle} />
    </>
  );
}
