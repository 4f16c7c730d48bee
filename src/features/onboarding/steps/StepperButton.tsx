/*
 * Round icon button that fades to 20% opacity while disabled; `label` gives the bare icon a name
 * for screen readers.
 */
import { OKA } from '@/ui/OKA';

interface Props {
  icon: 'Minus' | 'Plus';
  label: string;
  isDisabled: boolean;
  onPress: () => void;
}

export const StepperButton = ({ icon, label, isDisabled, onPress }: Props) => (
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
