import type { ComponentProps } from 'react';
import { TouchableOpacity } from 'react-native-gesture-handler';

import { usePressGuard } from '@/ui/controls/usePressGuard';

type Props = Omit<ComponentProps<typeof TouchableOpacity>, 'onPress'> & { onPress?: () => unknown };

/** Dims while pressed, and goes on answering inside bottom sheets, whose gestures starve other pressables. */
export function TouchableOpacityBottomSheetCompat({ onPress, ...rest }: Props) {
  const guard = usePressGuard();
  return <TouchableOpacity role="button" {...rest} onPress={onPress && guard(onPress)} />;
}
