import { createContext } from 'react';

/** Set within a row that a swipe removes. */
export const RemovalContext = createContext<(() => void) | undefined>(undefined);
