import type { MouseEvent } from 'react';
import { View, type ViewProps } from 'react-native';

const keepFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() };

/** Controls in here leave the focus in the text field, as they do on a phone; a browser would take it at the press. */
export const KeepFocus = (props: ViewProps) => <View {...props} {...keepFocus} />;
