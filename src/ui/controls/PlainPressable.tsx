import type { ReactNode, Ref } from 'react';
import { Platform, Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native';

import { noop } from '@/base/noop';

import { type PressHandler, usePressGuard } from './usePressGuard';

const isWeb = Platform.OS === 'web';

/** A finger needs this much room, in points. */
const FINGER = 48;

export type PlainPressableProps = Omit<
  PressableProps,
  'children' | 'disabled' | 'hitSlop' | 'onLongPress' | 'onPress' | 'style'
> & {
  ref?: Ref<View>;
  children?: ReactNode;
  onPress?: PressHandler;
  onLongPress?: PressHandler;
  /** Still takes the press, so that it doesn't reach what lies around, but runs nothing. */
  disabled?: boolean;
  /** Drawn size of a small control: the touch area grows beyond it to a finger's size. */
  drawnWidth?: number;
  drawnHeight?: number;
  style?: StyleProp<ViewStyle>;
};

/** The pressable of the whole kit, with a role and room for a finger. It dims while a press takes time. */
export function PlainPressable({
  children,
  onPress,
  onLongPress,
  disabled = false,
  drawnWidth = FINGER,
  drawnHeight = FINGER,
  style,
  ...rest
}: PlainPressableProps) {
  const { guard, isBusy } = usePressGuard();
  const isButton = (rest.role ?? 'button') === 'button';
  const besides = Math.max(0, (FINGER - drawnWidth) / 2);
  const above = Math.max(0, (FINGER - drawnHeight) / 2);
  const slop = { top: above, right: besides, bottom: above, left: besides };

  return (
    <Pressable
      role="button"
      // What a phone calls a selected button is a pressed one to a browser.
      aria-pressed={isButton ? rest['aria-selected'] : undefined}
      aria-disabled={disabled}
      aria-busy={isBusy || undefined}
      {...rest}
      // A browser's disabled button keeps the press to itself, a phone's lets it through.
      disabled={(isWeb && disabled) || undefined}
      style={[style, isWeb && disabled && { pointerEvents: 'auto' }, isBusy && { opacity: 0.5 }]}
      hitSlop={slop}
      onPress={onPress && !disabled ? guard(onPress) : noop}
      onLongPress={onLongPress && (disabled ? noop : guard(onLongPress))}
    >
      {(isWeb ? besides > 0 || above > 0 : disabled) && <TouchArea {...slop} />}
      {children}
    </Pressable>
  );
}

type Slop = { top: number; right: number; bottom: number; left: number };

/** Browsers know no `hitSlop`, and a disabled view of a phone takes only the touches on its children. */
function TouchArea({ top, right, bottom, left }: Slop) {
  return (
    <View
      collapsable={false}
      style={{ position: 'absolute', zIndex: -1, top: -top, right: -right, bottom: -bottom, left: -left }}
    />
  );
}
