import { StyleSheet, View } from 'react-native';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

interface Props {
  value: number;
  onValueChange: (value: number) => void;
  min?: number;
  max?: number;
  step?: number;
  disabled?: boolean;
}

export const NumberStepper = ({
  value,
  onValueChange,
  min = 1,
  max = 99,
  step = 1,
  disabled = false,
}: Props) => (
  <View style={styles.row}>
    <StepButton
      icon="Minus"
      label={`Subtract ${step}`}
      disabled={disabled || value <= min}
      onPress={() => onValueChange(Math.max(min, value - step))}
    />
    <View aria-live="polite" style={styles.value}>
      <OKA.Text.H1 role="none" center white>
        {value}
      </OKA.Text.H1>
    </View>
    <StepButton
      icon="Plus"
      label={`Add ${step}`}
      disabled={disabled || value >= max}
      onPress={() => onValueChange(Math.min(max, value + step))}
    />
  </View>
);

interface StepButtonProps {
  icon: IconName;
  label: string;
  disabled: boolean;
  onPress: () => void;
}

const StepButton = ({ icon, label, disabled, onPress }: StepButtonProps) => (
  <OKA.Svg
    circle
    icon={icon}
    aria-label={label}
    color="White"
    backgroundColor="CosmicHaze"
    disabled={disabled}
    onPress={onPress}
    style={disabled && styles.disabled}
  />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: Space.M },
  value: { minWidth: Space.XXXL },
  disabled: { opacity: 0.3 },
});
