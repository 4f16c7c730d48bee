import { createContext, useContext } from 'react';

export const HiddenContext = createContext(false);

/** Whether something covers the caller completely, so that nobody sees what moves there. */
export const useIsHidden = (): boolean => useContext(HiddenContext);
