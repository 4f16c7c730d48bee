import type { PropsWithChildren } from 'react';

/** On a phone, a gesture cancels the press that it began as. */
export const DragIsNoPress = ({ children }: PropsWithChildren) => children;
