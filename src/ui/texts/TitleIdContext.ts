import { createContext } from 'react';

/** Set within a sheet that has no label: its first heading takes this id and becomes the sheet's spoken name. */
export const TitleIdContext = createContext<string | undefined>(undefined);
