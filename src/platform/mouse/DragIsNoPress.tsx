import type { PropsWithChildren } from 'react';

/** A phone's gestures cancel the press that they began as. */
export const DragIsNoPress = ({ children }: PropsWithChildren) => children;
