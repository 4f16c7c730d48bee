import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  isProgress: boolean;
  setIsProgress: (isProgress: boolean) => void;
}

/** The floating switch between the two tabs of a challenge. */
export const ChallengeTab = ({ isProgress, setIsProgress }: Props) => (
  <View role="tablist" style={styles.pill}>
    <Tab label="PROGRESS" icon="Shield" isSelected={isProgress} onPress={() => setIsProgress(true)} />
    <Tab
      label="HIGHLIGHTS"
      icon={isProgress ? 'Sparkle' : 'SparkleSolid'}
      isSelected={!isProgress}
      onPress={() => setIsProgress(false)}
    />
  </View>
);

interface TabProps {
  label: string;
  icon: IconName;
  isSelected: boolean;
  onPress: () => void;
}

function Tab({ label, icon, isSelected, onPress }: TabProps) {
  const color = isSelected ? 'Carbon' : 'Pebble';
  return (
    <PlainPressable
      role="tab"
      aria-label={label}
      aria-selected={isSelected}
      onPress={onPress}
      style={styles.tab}
    >
      <OKA.Svg small icon={icon} color={color} />
      <OKA.Text.Overline center color={color}>
        {label}
      </OKA.Text.Overline>
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    right: Space.L,
    bottom: Space.L,
    left: Space.L,
    flexDirection: 'row',
    borderRadius: Radius.XL,
    backgroundColor: Colors.White,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)',
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Space.XXXS, paddingVertical: Space.S },
});
