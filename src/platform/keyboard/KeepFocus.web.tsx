import type { MouseEvent } from 'react';
import { View, type ViewProps } from 'react-native';

const keepFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() };

/** Pressing a control in here leaves the focus in the text field, as on a phone. */
export const KeepFocus = (props: ViewProps) => <View {...props} {...keepFocus} />;
