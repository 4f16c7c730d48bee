import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { XpBoost } from '@/data/studios/contract/XpBoost';
import { Colors, GradientColors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Close } from '@/ui/controls/Close';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { ActiveBoostsSheet } from './ActiveBoostsSheet';
import { getMultiplier } from './groupBoosts';

export function BoostedXpIndicatorPill({ activeBoosts }: { activeBoosts: readonly XpBoost[] }) {
  const [isOpen, setIsOpen] = useState(false);
  const multiplier = getMultiplier(activeBoosts);
  return (
    <>
      {multiplier !== 1 && (
        <PlainPressable
          aria-label={`XP multiplier ${multiplier}. Show active boosts`}
          onPress={() => setIsOpen(true)}
        >
          <LinearGradient
            colors={GradientColors.Bonus}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={styles.pill}
          >
            <OKA.Svg icon="Lightning_XS" xs color="CosmicHaze" />
            <Close height={10} color={Colors.CosmicHaze} />
            <OKA.Space.XXS row />
            <OKA.Text.Desc1 bold color="CosmicHaze">
              {multiplier}
            </OKA.Text.Desc1>
          </LinearGradient>
        </PlainPressable>
      )}
      <ActiveBoostsSheet activeBoosts={activeBoosts} isOpen={isOpen} setIsOpen={setIsOpen} />
    </>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Space.XS,
    paddingVertical: Space.XXS,
    borderRadius: Radius.Round,
  },
});
