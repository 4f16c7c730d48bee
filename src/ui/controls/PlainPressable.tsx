import { type ReactNode, type Ref, useContext } from 'react';
import { Platform, Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native';

import { noop } from '@/base/noop';
import { rowActions } from '@/platform/keyboard/rowActions';
import { RemovalContext } from './RemovalContext';
import { type PressHandler, usePressGuard } from './usePressGuard';

const isWeb = Platform.OS === 'web';

/** Smallest comfortable touch area, in points. */
const FINGER = 48;

export type PlainPressableProps = Omit<
  PressableProps,
  'children' | 'disabled' | 'hitSlop' | 'onLongPress' | 'onPress' | 'style'
> & {
  ref?: Ref<View>;
  children?: ReactNode;
  onPress?: PressHandler;
  onLongPress?: PressHandler;
  /** A disabled control still absorbs presses, so that they don't reach what is around it. */
  disabled?: boolean;
  /** Drawn size of a small control; its touch area is extended to a finger's size. */
  drawnWidth?: number;
  drawnHeight?: number;
  style?: StyleProp<ViewStyle>;
};

/** The base of every pressable in the kit: it has a role, a large enough touch area, and dims during slow work. */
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
  const remove = useContext(RemovalContext);
  const isButton = (rest.role ?? 'button') === 'button';
  const besides = Math.max(0, (FINGER - drawnWidth) / 2);
  const above = Math.max(0, (FINGER - drawnHeight) / 2);
  const slop = { top: above, right: besides, bottom: above, left: besides };

  return (
    <Pressable
      role="button"
      // A selected button on a phone is a pressed button in a browser.
      aria-pressed={isButton ? rest['aria-selected'] : undefined}
      aria-disabled={disabled}
      aria-busy={isBusy || undefined}
      {...rowActions({ openOptions: onLongPress && !disabled ? guard(onLongPress) : undefined, remove })}
      {...rest}
      // A disabled button absorbs presses in a browser, but lets them through on a phone.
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

/** Browsers don't support `hitSlop`, and on phones a disabled view only gets the touches on its children. */
function TouchArea({ top, right, bottom, left }: Slop) {
  return (
    <View
      collapsable={false}
      style={{ position: 'absolute', zIndex: -1, top: -top, right: -right, bottom: -bottom, left: -left }}
    />
  );
}
