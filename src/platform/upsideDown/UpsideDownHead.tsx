import type { PropsWithChildren } from 'react';

/** The header of an inverted list. A phone scrolls inverted lists correctly by itself. */
export const UpsideDownHead = ({ children }: PropsWithChildren) => children;
