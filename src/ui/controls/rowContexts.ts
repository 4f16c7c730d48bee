import { createContext } from 'react';
import type { GestureResponderEvent } from 'react-native';

/** The key of the list row around a control. Lists recycle a row, with the state of its controls, for another item. */
export const RowContext = createContext<string | undefined>(undefined);

/** Set within a row that a swipe removes. */
export const RemovalContext = createContext<(() => void) | undefined>(undefined);

/**
 * The long press of the row around a control, which the control passes on: a browser takes a finger that is held near
 * a control for one on it.
 */
export const LongPressContext = createContext<((event: GestureResponderEvent) => void) | undefined>(
  undefined,
);
