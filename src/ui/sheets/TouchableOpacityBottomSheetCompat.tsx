/*
 * Sends presses through the guard from `usePressGuard`; without a handler, `onPress` stays
 * undefined. A `role` from the caller replaces the default 'button'.
 */
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';

import { type PressHandler, usePressGuard } from '@/ui/controls/usePressGuard';

type Props = Omit<TouchableOpacityProps, 'onPress'> & { onPress?: PressHandler };

/** A control that dims while pressed. */
export function TouchableOpacityBottomSheetCompat({ onPress, ...rest }: Props) {
  const { guard } = usePressGuard();
  return <TouchableOpacity role="button" {...rest} onPress={onPress && guard(onPress)} />;
}
