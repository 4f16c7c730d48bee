import { createContext } from 'react';

/** The key of the list row around a control. Lists recycle a row, with the state of its controls, for another item. */
export const RowContext = createContext<string | undefined>(undefined);

/** Set within a row that a swipe removes. */
export const RemovalContext = createContext<(() => void) | undefined>(undefined);
