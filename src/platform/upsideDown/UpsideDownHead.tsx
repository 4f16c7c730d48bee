import type { PropsWithChildren } from 'react';

/** Stands at the head of a list that is drawn upside down. A phone scrolls such a list as it is. */
export const UpsideDownHead = ({ children }: PropsWithChildren) => children;
